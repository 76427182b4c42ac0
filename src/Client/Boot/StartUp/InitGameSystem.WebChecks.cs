using System.Collections;
using Morvik.Context;
using Morvik.Context.PlayerPrefsService;

// Starts the external services, and asks the web service about the player's account.
public sealed partial class InitGameSystem
{
    const int PushServer = 3;

    IEnumerator StartServices()
    {
        // Network manager for the start-up only; the game system later creates the permanent one.
        Object.Add<NetManager>();
        yield return Services.InitializeSystem();
        yield return ZovPushService.Login(PushServer, StringTable.languageType, ZovAuthService.dravonoID);
        ZovPushService.FirstLaunch();
        Services.gpgsManager.Initialize();
        if (ApplicationConfig.isFirstLaunch)
            Services.gpgsManager.Authenticate();
        yield return CommonApi.KpiCallTask(() => { }, KpiEventRequest.KpiType.GameSetup, ServerInfo.currentServerInfo!.ProxyGameServerHostPort);
    }

    IEnumerator CheckWeb()
    {
        if (!MorvikSetting.Instance.IgnoreFirstOpenBrowserOnPlatform)
            yield return CheckOpenBrowser();
        if (!MorvikSetting.Instance.IgnoreStartupWebApiAllOnPlatform)
            yield return CheckDispTitle();
        CheckFreeMemorySpace();
    }

    static IEnumerator CheckOpenBrowser()
    {
        var host = GameConstants.WebAPIHttpHost;
        CheckOpenBrowserResult answer = new();
        yield return AskUntilAnswered("24", () => Services.shopWebApiService.CheckOpenBrowser(result => answer = result, host), () => answer);
        if (answer.is_open_browser)
            yield return CommonUtil.QuitTask($"https://{host}/register/?op={Uri.EscapeDataString(answer.open_browser_parameter ?? "")}");
        if (!answer.ban)
            yield break;
        var text = StringTable.GetSystemString("LoginUI20", "") + "\n";
        if (answer.contact_code is { Length: > 0 } code)
            text += $"\n{StringTable.GetSystemString("LoginUI21", "")}{code}\n";
        yield return OkDialog.Create(null, StringTable.ErrorUI4, text, StringTable.SystemUI54, DialogBase.BackgroundType.Tint);
        yield return CommonUtil.QuitTask($"https://{host}/faq/category/?type=etc");
    }

    // Sends players who have not registered to the registration page first. Their identification is sent along, because the page needs it.
    static IEnumerator CheckDispTitle()
    {
        var host = GameConstants.WebAPIHttpHost;
        while (true)
        {
            DisplayTitleResult answer = new();
            yield return AskUntilAnswered("25", () => Services.shopWebApiService.DisplayTitle(result => answer = result, host), () => answer);
            if (answer.is_display_title)
                yield break;
            yield return CommonUtil.ShowWebPage($"https://{host}/register/free/", WWWUtil.GetWebAPIRequestParamBase(), CanvasManager.Layer.Dialog);
        }
    }

    static IEnumerator AskUntilAnswered(string code, Func<IEnumerator> ask, Func<WebAPIResultAbstract> answer)
    {
        while (true)
        {
            yield return ask();
            if (answer().resultCode == ShopApiResultCode.OK)
                yield break;
            yield return OfficialSiteDialogTask(StringTable.LoginUI_Error, code, useRetry: true);
        }
    }

    static void CheckFreeMemorySpace()
    {
        // Other people's servers cannot change the player's quality settings.
        if (UserFolders.IsVisit || !MorvikSetting.Instance.NeedForceOptionSetting)
            return;
        var graphics = new Config.GraphicConfig();
        graphics.Load();
        if (graphics.forceLowApplied)
            return;
        graphics.SetForceLowSetting();
        graphics.Save();
        InformTextWindow.ShowText(StringTable.SystemUI23);
    }
}
