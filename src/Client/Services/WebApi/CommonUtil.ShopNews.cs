using System.Collections;

public partial class CommonUtil
{
    /// <summary>Requests the time at which the shop's news last changed; null if it is unknown.</summary>
    public static IEnumerator GetLatestInformationDateTask(Action<string?> dst)
    {
        string? date = null;
        if (!MorvikSetting.Instance.IgnoreStartupWebApiAllOnPlatform)
            yield return WWWUtil.WebAPIRequestTask((text, _, _) => HttpUtil.ReadJson(text, json => date = json.GetProperty("update_dt").GetString()),
                GameConstants.WebAPIHttpHost, "/utility/shop_information_update/", WWWUtil.GetWebAPIRequestParamBase(), timeoutTime: 5);
        dst(date);
    }
}
