using System.Collections;

/// <summary>Requests to the web server of the paid shop, and everything that its windows share.</summary>
public static partial class PaidShopUtil
{
    /// <summary>Type of the product that links to the page of plans.</summary>
    public const string MONTHLY_COURSE_TYPE_CODE = "monthly_course_dummy";

    /// <summary>Type of a product with several items.</summary>
    public const string PACK_ITEM_TYPE_CODE = "pack";

    public const string URI_COURSE_PAGE = "/payment/course/";
    public const string URI_BUYCOIN_PAGE = "/payment/coin/";

    public static string GetGachaRevisionPath => $"https://{GameConstants.WebAPIHttpHost}/version/";
    public static string GetImageRevisionPath => $"https://{GameConstants.WebAPIHttpHost}/resource_version/";

    // Owner of the requests, so that they continue if the window that waits for them is closed.
    static Component monoBehaviour => GameSystem.inst;

    /// <summary>Calls back with whether the shop is closed for maintenance, or with an error if that is unknown.</summary>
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

    /// <summary>Calls back with a text that changes with the products on sale and with the day.</summary>
    public static IEnumerator GetShopRevision(Action<string?, bool> dst) => GetRevision(dst, GetGachaRevisionPath);

    /// <summary>Calls back with a text that changes with the pictures of the shop.</summary>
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
