using System.Text.Json;

public enum ShopApiResultCode
{
    Unknown = 0,
    OK = 200,
    ErrorRequest = 400,
    ErrorAuthFail = 401,
    ErrorAuthority = 403,
    ErrorNotFound = 404,
    ErrorAPIExecute = 500,
}

/// <summary>Base class for responses of the web API.</summary>
public abstract class WebAPIResultAbstract
{
    /// <summary>HTTP status of the response; "unknown" if there was no response.</summary>
    public ShopApiResultCode resultCode { get; private set; }

    public void Parse(HttpRequest? request)
    {
        resultCode = (ShopApiResultCode)(request?.Status ?? 0);
        if (resultCode == ShopApiResultCode.OK)
            HttpUtil.ReadJson(request, Parse);
    }

    /// <summary>
    /// Reads the values from the JSON response. If a value is missing or has the wrong type, it and all following values keep their
    /// defaults.
    /// </summary>
    protected abstract void Parse(JsonElement json);
}
