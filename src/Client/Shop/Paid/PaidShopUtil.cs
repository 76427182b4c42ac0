using System.Collections;

/// <summary>Sends requests to the web server of the paid shop. Also contains everything that the shop's windows share.</summary>
public static partial class PaidShopUtil
{
    /// <summary>Type code of the product that links to the page with subscriptions.</summary>
    public const string MONTHLY_COURSE_TYPE_CODE = "monthly_course_dummy";

    /// <summary>Type code of products that contain several items.</summary>
    public const string PACK_ITEM_TYPE_CODE = "pack";

    public const string URI_COURSE_PAGE = "/payment/course/";
    public const string URI_BUYCOIN_PAGE = "/payment/coin/";

    public static string GetGachaRevisionPath => $"https://{GameConstants.WebAPIHttpHost}/version/";
    public static string GetImageRevisionPath => $"https://{GameConstants.WebAPIHttpHost}/resource_version/";

    // Component that runs the requests. It is not a window, so requests continue if the window that waits for them is closed.
    static Component monoBehaviour => GameSystem.inst;

    /// <summary>Calls back with whether the shop is closed for maintenance, or with an error message if this is unknown.</summary>
    public static IEnumerator GetIsACShopMaintenance(Action<bool, string?> result)
    {
        string? text = null, error = null;
        yield return Ask((t, e) => (text, error) = (t, e), "/torvane/shopmaintenance/");
        var isClosed = false;
        var isTold = false;
        if (error is null)
            HttpUtil.ReadJson(text, json => isTold = bool.TryParse(json.GetProperty("is_shop_maintenance").ToString(), out isClosed));
        result(isClosed, isTold ? null : error ?? $"The answer is '{text}'.");
    }

    /// <summary>Calls back with the version of the products on sale. This text changes when the products change, and every day.</summary>
    public static IEnumerator GetShopRevision(Action<string?, bool> dst) => GetRevision(dst, GetGachaRevisionPath);

    /// <summary>Calls back with the version of the shop's pictures. This text changes when the pictures change.</summary>
    public static IEnumerator GetShopImageRevision(Action<string?, bool> dst) => GetRevision(dst, GetImageRevisionPath);

    static IEnumerator GetRevision(Action<string?, bool> dst, string address)
    {
        string? text = null, error = null;
        yield return WWWUtil.LoadWWW((string? e, string? t) => (error, text) = (e, t), address, null, null, timeOut: 30, tryCount: 6);
        var isHere = string.IsNullOrEmpty(error) && text is not null;
        dst(isHere ? text : null, isHere);
    }

    static IEnumerator Ask(Action<string?, string?> dst, string path, string fields = "", double timeout = 15)
    {
        yield return monoBehaviour.StartTask(WWWUtil.WebAPIRequestTask((text, error, _) => dst(text, error),
            GameConstants.WebAPIHttpHost, path, WWWUtil.GetWebAPIRequestParamBase() + fields, timeoutTime: timeout));
    }

    static string Field(string name, object value) => "&" + HttpUtil.FormField(name, value);
}
