using System.Globalization;
using static StringTable;
using static StringTable.TableData;

namespace Config;

public sealed partial class ConfigSetting
{
    const int ThresholdStep = 5, LabelledThreshold = 20;

    /// <summary>The settings page of auto-play. It edits the given settings: those in use, or a copy that is saved later.</summary>
    public static ConfigPage GetAutoPlayPage(AutoPlayConfig autoPlayConfig)
    {
        var config = autoPlayConfig;
        string[] percents = [.. Enumerable.Range(0, 100 / ThresholdStep + 1).Select(step => step * ThresholdStep)
            .Select(percent => percent % LabelledThreshold == 0 ? percent.ToString(CultureInfo.InvariantCulture) : "")];
        return new(GetStringTable(OptionAutoPlaySettingUI1),
        [
            // This switch stops the page from opening before each hunt. It comes first, because players would not see it further down.
            Switch(OptionAutoPlaySettingUI6, () => config.isSkipViewConfig, on => config.isSkipViewConfig = on),
            .. Explanation(OptionAutoPlaySettingUI35),
            Switch(OptionAutoPlaySettingUI20, () => config.enableAllyCoop, on => config.enableAllyCoop = on),
            .. Explanation(OptionAutoPlaySettingUI30),
            Switch(OptionAutoPlaySettingUI21, () => config.enableShortcutAutoChange, on => config.enableShortcutAutoChange = on),
            .. Explanation(OptionAutoPlaySettingUI36),
            Switch(OptionAutoPlaySettingUI2, () => config.isAutoRevival, on => config.isAutoRevival = on),
            .. Explanation(OptionAutoPlaySettingUI31),
            Switch(OptionAutoPlaySettingUI3, () => config.isUsePotionInBag, on => config.isUsePotionInBag = on),
            .. Explanation(OptionAutoPlaySettingUI33),
            Threshold(OptionAutoPlaySettingUI4, () => config.useHpPotionThreshold, value => config.useHpPotionThreshold = value),
            Threshold(OptionAutoPlaySettingUI5, () => config.useSpPotionThreshold, value => config.useSpPotionThreshold = value),
            .. Explanation(OptionAutoPlaySettingUI34),
        ], UiWindowNameEnum.AutoPlayWindow) { iconName = "set-autoplay" };

        ConfigElement_StepSlider Threshold(TableData title, Func<int> load, Action<int> store) =>
            new(step => store(step * ThresholdStep), () => load() / ThresholdStep, alwaysEditFunc, GetStringTable(title), percents);

        static IConfigElement[] Explanation(TableData text) =>
            When(GetStringTable(text).Length > 0, () => new ConfigElement_TextBlock(alwaysEditFunc, GetStringTable(text)));
    }
}
