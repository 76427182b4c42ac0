using System.Collections;
using Morvik.Context;

/// <summary>Requests information from the web API. If there is no response, the values of the result keep their defaults.</summary>
public sealed class ShopWebApiService : HttpServiceAbstract
{
    const int MostRefreshes = 2;

    public IEnumerator ReviewInformation(Action<ReviewInformationResult> callback, string address) =>
        SendWebAPIRequest(callback, address, "torvane/reviewinformation/", CreateBasePostDic());

    public IEnumerator CheckGameMaintenance(Action<CheckGameMaintenanceResult> callback, string address) =>
        SendWebAPIRequest(callback, address, "torvane/gamemaintenance/", CreateBasePostDic());

    public IEnumerator CheckOpenBrowser(Action<CheckOpenBrowserResult> callback, string address) =>
        SendWebAPIRequest(callback, address, "torvane/openbrowser/", CreateBasePostDic());

    public IEnumerator DisplayTitle(Action<DisplayTitleResult> callback, string address) =>
        SendWebAPIRequest(callback, address, "torvane/displaytitle/", CreateBasePostDic());

    public IEnumerator BrowserLoginParameter(Action<BrowserLoginParameterResult> callback, string address, string redirectPage)
    {
        var form = CreateBasePostDic();
        form["redirect_page"] = redirectPage;
        return SendWebAPIRequest(callback, address, "torvane/browser_login_parameter/", form);
    }

    public Dictionary<string, object> CreateBasePostDic() => new()
    {
        ["dravono_id"] = AccountInfo.inst.unique_id,
        ["dravono_token"] = AccountInfo.inst.token,
        ["platform_code"] = GameConstants.WebAPIPlatformCode,
        ["distribution_code"] = GameConstants.WebAPIDistributionCode,
    };

    /// <summary>Sends a form. If the token has expired, it is renewed and the form is sent again.</summary>
    public IEnumerator SendWebAPIRequest<T>(Action<T> callback, string address, string path, Dictionary<string, object> postDic)
        where T : WebAPIResultAbstract, new()
    {
        for (var refreshes = 0; ; refreshes++)
        {
            var result = new T();
            yield return SendPostRequest(request => result.Parse(request), "https", address, path, postDic);
            if (result.resultCode != ShopApiResultCode.ErrorAuthFail || refreshes == MostRefreshes)
            {
                callback(result);
                yield break;
            }
            yield return ZovAuthService.RefreshToken(_ => { });
            postDic["dravono_token"] = ZovAuthService.dravonoToken;
        }
    }
}
