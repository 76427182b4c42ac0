using static StringTable;
using static StringTable.TableData;

namespace Config;

public sealed partial class ConfigSetting
{
    ConfigPage GetControlPage()
    {
        var config = controlConfig;
        var pages = Numbers(1, shortcutPageMax);
        var strengths = Texts(OptionChatSettingUI7, OptionChatSettingUI6, OptionChatSettingUI5, OptionChatSettingUI4);
        return new(GetStringTable(OptionMenuUI4),
        [
            Choice(OptionControlSettingUI2, () => config.battleStyle, value => config.battleStyle = value, first: 0,
                Texts(OptionControlSettingUI5, OptionControlSettingUI6)),
            Choice(OptionControlSettingUI4, () => config.cameraControlType, value => config.cameraControlType = value, first: 0,
                Texts(OptionControlSettingUI7, OptionControlSettingUI8, OptionControlSettingUI9)),
            new ConfigElement_Slider(
                value => config.cameraSensitivity = (int)MathF.Round(value * ControlConfig.CameraSensitivityMax),
                () => (float)config.cameraSensitivity / ControlConfig.CameraSensitivityMax, alwaysEditFunc,
                GetStringTable(OptionControlSettingUI3), GetStringTable(OptionControlSettingUI64), GetStringTable(OptionControlSettingUI65)),
            Steps(OptionGraphicSettingUI39, () => config.cameraShakeType, value => config.cameraShakeType = value, first: 0, strengths),
            // Reverses the steps, because the slider goes from small to large, while the enum begins with the large size.
            new ConfigElement_StepSlider(
                step => mainUIConfig.padScaleType = (MainUIConfig.PadScaleType)(1 - step), () => 1 - (int)mainUIConfig.padScaleType, alwaysEditFunc,
                GetStringTable(OptionControlSettingUI10), Texts(OptionControlSettingUI54, OptionControlSettingUI53)),
            .. When(UIManager.usesTouchLayout, () =>
                Steps(OptionControlSettingUI73, () => mainUIConfig.padRightOffset, value => mainUIConfig.padRightOffset = value, first: 0, strengths)),
            .. When(UIManager.usesTouchLayout, () =>
                Steps(OptionControlSettingUI74, () => mainUIConfig.padLeftOffset, value => mainUIConfig.padLeftOffset = value, first: 0, strengths)),
            new ConfigElement_StepSlider(
                step => config.skillShortcutPage = step + 1, () => config.skillShortcutPage - 1, alwaysEditFunc,
                GetStringTable(OptionControlSettingUI12), pages),
            new ConfigElement_StepSlider(
                step => config.emotionShortcutPage = step + 1, () => config.emotionShortcutPage - 1, alwaysEditFunc,
                GetStringTable(OptionControlSettingUI27), pages),
            new ConfigElement_StepSlider(
                step => config.shortcutSlotNum = step + shortcutSlotMin, () => config.shortcutSlotNum - shortcutSlotMin,
                () => shortcutSlotLabels.Length < 2 ? ConfigEditableType.Hide : ConfigEditableType.Ok,
                GetStringTable(OptionControlSettingUI70), shortcutSlotLabels),
        ], UiWindowNameEnum.OptionSelectWindow) { iconName = "set-controls" };
    }
}
