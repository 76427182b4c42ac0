using static StringTable;
using static StringTable.TableData;

namespace Config;

public sealed partial class ConfigSetting
{
    ConfigPage GetUIPage()
    {
        var config = uiConfig;
        var constants = GlobalResources.instance.constData;
        return new(GetStringTable(OptionMenuUI12),
        [
            .. When(GameConstants.GetEnableUiLanguageTypes(GameSystemBase.DevelopFlag, languageType).Length > 1, () =>
                Language(LanguageChangeUI1, () => uiLanguageType, ChangeLanguage)),
            .. When(constants.enableStatusActivePassiveDiff, () =>
                Switch(OptionGraphicSettingUI80, () => config.isStatusShowDiffMode, on => config.isStatusShowDiffMode = on)),
            .. When(GetStringTable(OptionGraphicSettingUI81).Length > 0, () =>
                Switch(OptionGraphicSettingUI81, () => config.expHeadPalenShow, on => config.expHeadPalenShow = on)),
            Switch(OptionGraphicSettingUI73, () => config.damageElementColor, on => config.damageElementColor = on),
            Switch(OptionGraphicSettingUI74, () => config.damageAbbreviationShow, on => config.damageAbbreviationShow = on),
            Switch(OptionGraphicSettingUI76, () => config.damageShrinkingAnim, on => config.damageShrinkingAnim = on),
            Switch(OptionControlSettingUI28, () => config.dispEmotionIcon, on => config.dispEmotionIcon = on),
            Switch(OptionControlSettingUI33, () => config.dispHomeReturnIcon, on => config.dispHomeReturnIcon = on),
            Switch(OptionControlSettingUI32, () => config.dispQuestListIcon, on => config.dispQuestListIcon = on),
            Switch(OptionControlSettingUI16, () => config.dispPartyRecruitPanel, on => config.dispPartyRecruitPanel = on),
            Switch(OptionControlSettingUI45, () => mainUIConfig.questProgressPanelEnable, on => mainUIConfig.questProgressPanelEnable = on),
            Switch(OptionControlSettingUI43, () => mainUIConfig.missionPanelEnable, on => mainUIConfig.missionPanelEnable = on),
            Switch(OptionControlSettingUI42, () => config.dispGuideLine, on => config.dispGuideLine = on),
            Switch(OptionGraphicSettingUI41, () => config.dispOwnHpBar, on => config.dispOwnHpBar = on),
            Switch(OptionGraphicSettingUI42, () => config.dispOwnIcon, on => config.dispOwnIcon = on),
            Choice(OptionGraphicSettingUI5, () => config.dispOpcName, value => config.dispOpcName = value, first: 1,
                Texts(OptionGraphicSettingUI10, OptionGraphicSettingUI11, OptionGraphicSettingUI9)),
        ], UiWindowNameEnum.OptionSelectWindow) { iconName = "set-display" };
    }

    // Changing the language restarts the game without closing the settings, so they are saved here.
    void ChangeLanguage(Action done) => GameSystem.inst.ShowUiLanguageChangeSelect(() =>
    {
        done();
        Save();
    });

    ConfigPage GetNotifyPage()
    {
        var config = notifyConfig;
        return new(GetStringTable(OptionMenuUI13),
        [
            Switch(OptionControlSettingUI22, () => config.enableRaidNotify, on => config.enableRaidNotify = on),
            Switch(OptionControlSettingUI23, () => config.enableGuerrillaNotify, on => config.enableGuerrillaNotify = on),
            Switch(OptionControlSettingUI24, () => config.enableTowerAttackNotify, on => config.enableTowerAttackNotify = on),
            Switch(OptionControlSettingUI59, () => config.powerChangeNotify, on => config.powerChangeNotify = on),
            new ConfigElement_RadioBox(index => config.rareAllDropNotify = index == 0, () => config.rareAllDropNotify ? 0 : 1, alwaysEditFunc,
                GetStringTable(OptionControlSettingUI17), Texts(OptionControlSettingUI18, OptionControlSettingUI19)),
            .. When(Input.TouchSupported, () => Choice(OptionControlSettingUI29, () => config.userPushNotify, value => config.userPushNotify = value, first: 0,
                Texts(OptionControlSettingUI26, OptionControlSettingUI31, OptionControlSettingUI30, OptionControlSettingUI25))),
        ], UiWindowNameEnum.OptionSelectWindow) { iconName = "set-notices" };
    }

    ConfigPage GetMinimapPage()
    {
        var config = mainUIConfig;
        ConfigEditableType WhileShown() => config.minimapDisable ? ConfigEditableType.Grayout : ConfigEditableType.Ok;
        var scale = Steps(OptionMiniMapSettingUI3, () => config.minimapScale, value => config.minimapScale = value, first: 1,
            Texts(OptionMiniMapSettingUI7, OptionMiniMapSettingUI8), WhileShown);
        // Reverses the steps, because the slider goes from an opaque map to a transparent one, and the enum the other way round.
        var alpha = new ConfigElement_StepSlider(
            step => config.minimapAlpha = (MainUIConfig.MiniMapAlpha)(2 - step), () => 2 - (int)config.minimapAlpha, WhileShown,
            GetStringTable(OptionMiniMapSettingUI4), Texts(OptionMiniMapSettingUI9, OptionMiniMapSettingUI10));
        var isShown = Switch(OptionMiniMapSettingUI2, () => !config.minimapDisable, on =>
        {
            config.minimapDisable = !on;
            alpha.ValueUpdate();
            scale.ValueUpdate();
        });
        return new(GetStringTable(OptionMenuUI6), [isShown, scale, alpha], UiWindowNameEnum.OptionSelectWindow) { iconName = "menu-map" };
    }
}
