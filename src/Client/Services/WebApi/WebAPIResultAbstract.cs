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

/// <summary>An answer of the web API.</summary>
public abstract class WebAPIResultAbstract
{
    /// <summary>The HTTP status; unknown without an answer.</summary>
    public ShopApiResultCode resultCode { get; private set; }

    public void Parse(HttpRequest? request)
    {
        resultCode = (ShopApiResultCode)(request?.Status ?? 0);
        if (resultCode == ShopApiResultCode.OK)
            HttpUtil.ReadJson(request, Parse);
    }

    /// <summary>Reads the members; from the first that is missing or of another type on they stay as they are.</summary>
    protected abstract void Parse(JsonElement json);
}
