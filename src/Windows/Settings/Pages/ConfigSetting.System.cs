using System.Globalization;
using static StringTable;
using static StringTable.TableData;

namespace Config;

public sealed partial class ConfigSetting
{
    static readonly string[] FrameRates = ["30", "60"];

    ConfigPage GetScreenshotPage() => new(GetStringTable(OptionMenuUI14),
    [
        Switch(OptionControlSettingUI35, () => etcConfig.enableScreenshotFPCName, on => etcConfig.enableScreenshotFPCName = on),
        Switch(OptionControlSettingUI36, () => etcConfig.enableScreenshotLog, on => etcConfig.enableScreenshotLog = on),
        Switch(OptionControlSettingUI37, () => etcConfig.enableScreenshotSE, on => etcConfig.enableScreenshotSE = on),
    ], UiWindowNameEnum.OptionSelectWindow) { iconName = "set-screenshot" };

    ConfigPage GetSystemPage()
    {
        var config = etcConfig;
        var frameRate = new ConfigElement_StepSlider(
            step => config.targetFramerate = int.Parse(FrameRates[step], CultureInfo.InvariantCulture),
            () => Math.Max(0, Array.IndexOf(FrameRates, config.targetFramerate.ToString(CultureInfo.InvariantCulture))),
            () => config.isVSync ? ConfigEditableType.Grayout : ConfigEditableType.Ok,
            GetStringTable(OptionControlSettingUI69), FrameRates);
        return new(GetStringTable(OptionMenuUI15),
        [
            Switch(OptionControlSettingUI38, () => !config.enableBlackListPlayerDisp, on => config.enableBlackListPlayerDisp = !on),
            Switch(OptionControlSettingUI61, () => config.enableSleepStop, on => config.enableSleepStop = on),
            .. WindowRows(frameRate),
            frameRate,
            Press(OptionGraphicSettingUI24, OptionGraphicSettingUI26, onClickClearCache.Raise),
            Press(OptionMenuUI7, OptionGraphicSettingUI26, onClickDefault.Raise),
        ], UiWindowNameEnum.OptionSelectWindow) { iconName = "menu-settings" };
    }

    // Phones have no window settings. On computers these take effect at once, because players can only judge them by their result.
    IConfigElement[] WindowRows(ConfigElement_StepSlider frameRate) => Input.TouchSupported ? [] :
    [
        Switch(OptionControlSettingUI71, () => ScreenSettings.isFullScreen, on => ScreenSettings.isFullScreen = on),
        Switch(OptionControlSettingUI72, () => etcConfig.isVSync, on =>
        {
            etcConfig.isVSync = on;
            frameRate.ValueUpdate();
        }),
    ];
}
