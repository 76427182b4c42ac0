/*
 * Builds form requests from addresses and fields and runs them as coroutines. The longer overloads
 * only put together the URL and the body, and end in the overload that takes a complete URL. From
 * there Send hands a factory to HttpUtil.StartWebRequest, which creates the request when the
 * coroutine first runs and releases it after the callback. Subclasses can override the virtual
 * Create methods to change the URL, the body or the request itself.
 */
using System.Collections;
using System.Text;

/// <summary>
/// Base class for services that send forms and download files. Callbacks receive the finished request, or null if there was no response in
/// time.
/// </summary>
public abstract class HttpServiceAbstract : Component
{
    const string FormType = "application/x-www-form-urlencoded";

    public virtual string CreateUrl(string protocol, string address, string path) => $"{protocol}://{address}/{path}";

    /// <summary>
    /// ASCII loses nothing here, because FormField percent-encodes names and values: a field "a"
    /// with the value "x y" becomes "a=x%20y".
    /// </summary>
    public virtual byte[] CreatePostData(Dictionary<string, object> postParam) =>
        Encoding.ASCII.GetBytes(string.Join('&', postParam.Select(field => HttpUtil.FormField(field.Key, field.Value))));

    public virtual HttpRequest CreateGetRequest(string url) => AsForm(HttpRequest.Get(url));

    public virtual HttpRequest CreatePostRequest(string url, byte[] postData) => AsForm(HttpRequest.Post(url, postData));

    public IEnumerator SendGetRequest(Action<HttpRequest?> callback, string protocol, string address, string path) =>
        SendGetRequest(callback, CreateUrl(protocol, address, path));

    public IEnumerator SendGetRequest(Action<HttpRequest?> callback, string address, string path) =>
        SendGetRequest(callback, Join(address, path));

    public IEnumerator SendGetRequest(Action<HttpRequest?> callback, string url) => Send(callback, () => CreateGetRequest(url));

    public IEnumerator SendPostRequest(Action<HttpRequest?> callback, string protocol, string address, string path, Dictionary<string, object> postParam) =>
        SendPostRequest(callback, CreateUrl(protocol, address, path), CreatePostData(postParam));

    public IEnumerator SendPostRequest(Action<HttpRequest?> callback, string address, string path, Dictionary<string, object> postParam) =>
        SendPostRequest(callback, Join(address, path), CreatePostData(postParam));

    public IEnumerator SendPostRequest(Action<HttpRequest?> callback, string url, Dictionary<string, object> postParam) =>
        SendPostRequest(callback, url, CreatePostData(postParam));

    public IEnumerator SendPostRequest(Action<HttpRequest?> callback, string url, byte[] postData) => Send(callback, () => CreatePostRequest(url, postData));

    /// <summary>
    /// Only a timeout is turned into null. A request that failed in another way still reaches the
    /// callback, which has to check its Error.
    /// </summary>
    static IEnumerator Send(Action<HttpRequest?> callback, Func<HttpRequest> requestCreater) =>
        HttpUtil.StartWebRequest((request, isTimedOut) => callback(isTimedOut ? null : request), requestCreater);

    /// <summary>
    /// Trimming the address avoids a double slash: "host/" and "a" give "host/a".
    /// </summary>
    static string Join(string address, string path) => path.StartsWith('/') ? path : $"{address.TrimEnd('/')}/{path}";

    static HttpRequest AsForm(HttpRequest request)
    {
        request.SetHeader("Content-Type", FormType);
        return request;
    }
}
