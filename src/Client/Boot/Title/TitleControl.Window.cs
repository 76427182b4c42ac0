/*
 * CreateWindow builds the title window, wires its events and fills the two drawers according to
 * the platform settings and the state of the game. Longer actions run as coroutines through
 * StartTask, while handlers that act at once check isBusy themselves. It must run after the
 * landscape has been loaded, because mapObj decides whether the substitute picture is shown.
 * DestroyWindow undoes it and is used by the tasks that end the game.
 */
using static StringTable;
using static StringTable.TableData;

// Actions of the buttons on the title screen.
public sealed partial class TitleControl
{
    void CreateWindow()
    {
        window = UIUtil.CreatePanelUI<TitleWindow>("GELM/TitleWindow/TitleWindow", CanvasManager.Layer.SceneUI);
        window.SetSubtitleEnable(uiLanguageType == LanguageType.Japanese);
        // The picture stands in for the landscape when that could not be loaded.
        window.SetPictureEnable(!mapObj.Exists());
        // Cuts off what follows a plus sign: "1.2.3+abc" is shown as "1.2.3".
        window.SetVersion(Device.Version.Split('+')[0]);
        window.onClickStart.Add(() => StartTask(GameStartTask));
        window.onClickLangChange.Add(() =>
        {
            if (!isBusy)
                GameSystem.inst.ShowUiLanguageChangeSelect(null);
        });
        window.onClickFAQ.Add(() => OpenPage("/shop_contact/"));
        window.onClickBackKey.Add(() => StartTask(GameQuitTask));
        window.onClickBanner.Add(banner => OpenBrowser(banner.LinkUrl));

        // Without settings for this platform a default object is used, so the checks below need no
        // null test.
        var setting = MorvikSetting.Instance.GetDataOnPlatform() ?? new();
        window.AddLeftButton(GetStringTable(DataDownloadUI9), () => StartTask(ResourceDownloadTask));
        window.AddLeftButton(GetStringTable(TitleUI18), () => StartTask(CacheClearTask));
        window.AddLeftButton(GetStringTable(TitleUI4), () => StartTask(ConfigTask));
        if (!GameSystemBase.isUnderReview && !setting.IgnoreFriendCode)
            window.AddLeftButton(GetStringTable(TitleUI8), () => OpenBrowser(setting.FriendInvitationUrl));
        if (!GameSystemBase.isUnderReview && !setting.IgnoreUserAffiliate)
            window.AddLeftButton(GetStringTable(TitleUI10), () => StartTask(CommonUtil.UserAffiliateTask));

        if (!setting.IgnoreACShop)
            window.AddRightButton(GetStringTable(TitleUI1), () => StartTask(() => PaidShopUtil.OpenPageWithBilling("/shop/")));
        window.AddRightButton(GetStringTable(TitleUI11), () => OpenPage("/shop_information/"));
        window.AddRightButton(GetStringTable(TitleUI19), () => StartTask(AccountTask));
        // The button for deleting the account is shown only if there is a contact address to which the request can be sent.
        if (setting.ContactusUrl is { Length: > 0 })
            window.AddRightButton(GetStringTable(TitleUI27), () =>
                OpenPage(languageType == LanguageType.Japanese ? "/shop_faq/category/?type=delete" : "/shop_contact/input/"));
        if (GlobalResources.instance.constData.enableGoogleAchieve)
            window.AddRightButton(GetStringTable(TitleUI28), OnClickGooglePlayServiceLogin);

        // Banners are left out during a review and on Android TV; the buttons above are already in
        // place by then.
        if (GameSystemBase.isUnderReview || GameSystemBase.IsAndroidTVPlatform())
            return;
        // AddBanner makes the newest banner the right-hand neighbour of the start button. With
        // links A and B, B is added first and A last, so moving right from the start button
        // reaches A, the first in the list.
        foreach (var link in (setting.OtherLinkIconList ?? []).Reverse())
        {
            // A banner needs both an address to open and a picture to show; links lacking either
            // are skipped.
            if (link is { LinkUrl.Length: > 0, LinkImg.Length: > 0 })
                window.AddBanner(link);
        }
    }

    void DestroyWindow()
    {
        // Does nothing if there is no window, so it can be called again.
        window?.Object.Destroy();
        window = null;
    }

    void OpenPage(string url) => StartTask(() => WebViewTask(url));

    void OpenBrowser(string? url)
    {
        // Acts outside StartTask, hence its own check that no task is running.
        if (!isBusy)
            Device.Main.OpenAddress(url ?? "");
    }

    void OnClickGooglePlayServiceLogin()
    {
        if (!isBusy)
            Services.gpgsManager.Authenticate();
    }
}
