using System.Collections;
using Morvik.Context;
using static StringTable;
using static StringTable.TableData;

namespace Config;

public sealed partial class ConfigEditManager
{
    /// <summary>Ends the visit, and lets what was edited hold if it is to be saved.</summary>
    IEnumerator CloseTask(bool save)
    {
        isBusy = true;
        var isLogRedrawn = setting!.IsTimeStampChanged();
        var isRelogin = false;
        if (save && !fromTitle && setting.IsNeedRelogin())
        {
            yield return YesNoDialog.Create(answer => isRelogin = answer, GetStringTable(OptionGraphicSettingUI20), GetStringTable(OptionGraphicSettingUI21));
            if (!isRelogin)
                setting.RevertReloginSetting();
        }
        DestroyWindow();
        if (save)
            yield return CommonUtilBase.WhileConnecting(SaveAndApply());
        yield return Until.Gone(windowMain);
        if (isLogRedrawn)
            GameSystem.inst.chatDatas.onLogTranslation.Raise();
        if (isRelogin)
            NetManager.inst.ReloginStart();
        destAction?.Invoke();
        yield return null;
        Object.Destroy();
    }

    IEnumerator SaveAndApply()
    {
        EffectManager.needChangeEffectQuality |= setting!.IsEffectQualityChanged();
        yield return setting.Save();
        var live = SceneManager.inst;
        // Whatever shows something by a setting looks at it again here.
        live.mainUIConfig.onUpdate.Raise(live.mainUIConfig);
        if (ShortCutManager.m_inst is { } bar)
            (bar.NormalShortCutPageMax, bar.EmoShortCutPageMax, bar.slotNum) =
                (live.controlConfig.skillShortcutPage, live.controlConfig.emotionShortcutPage, live.controlConfig.shortcutSlotNum);
        yield return SceneManager.uiSoundManager.LoadSystem2DSound();
        ScreenSettings.Apply(live.graphicConfig, live.etcConfig);
        PadInput.SaveKeyConfig();
        if (!fromTitle)
            ApplyToField(live);
    }

    static void ApplyToField(SceneManager live)
    {
        MenuIconExec.CheckCreateEmotionIcon();
        MenuIconExec.CheckCreateHomeReturnIcon();
        MenuIconExec.CheckCreateQuestAcceptIcon(null);
        SceneManager.fieldPlayerManager.UpdateBlackListDisp();
        SceneManager.mobManager.UpdateSummonDispSetting();
        SceneManager.opcManager.UpdatePetInfo();
        PlayerController.inst.UpdatePetInfo();
        SceneManager.opcManager.UpdateLifeBarPanel(nameUpdate: false, iconUpdate: true);
        PlayerController.inst.LifeBarUpdate(nameUpdate: false, iconUpdate: true);
        PartyManager.inst?.SetPartyBarEnable(live.uiConfig.dispPartyRecruitPanel);
        if (ZovPushService.pushDeviceToken.Length > 0)
            CommonApi.SetReceptionModePushNotifications(null, (short)live.notifyConfig.userPushNotify);
        CommonApi.SetObjRecieveRadius(SceneManager.fieldPlayerManager.GetDrawDist());
        PlayerController.inst.autoGuideController.ReStart();
    }
}
