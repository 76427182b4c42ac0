using System.Collections;

public partial class CommonUtil
{
    /// <summary>Gets the time of the last change in the shop's news; null if it is unknown.</summary>
    public static IEnumerator GetLatestInformationDateTask(Action<string?> dst)
    {
        string? date = null;
        if (!MorvikSetting.Instance.IgnoreStartupWebApiAllOnPlatform)
            yield return WWWUtil.WebAPIRequestTask((text, _, _) => HttpUtil.ReadJson(text, json => date = json.GetProperty("update_dt").GetString()),
                GameConstants.WebAPIHttpHost, "/utility/shop_information_update/", WWWUtil.GetWebAPIRequestParamBase(), timeoutTime: 5);
        dst(date);
    }
}
