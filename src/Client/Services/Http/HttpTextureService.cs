using System.Collections;

/// <summary>Downloads pictures. The callback receives null if there is no picture at the address.</summary>
public sealed class HttpTextureService : HttpServiceAbstract
{
    public IEnumerator SendGetRequest(Action<Texture?> callback, string url) =>
        SendGetRequest((HttpRequest? request) => callback(request is { Error: null } ? Picture.Read(request.Data, url) : null), url);
}
