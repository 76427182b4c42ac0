using PlatformUtil = Morvik.PlatformUtil;
using static StringTable.TableData;
using static StringTable;

// Display of the battery saver, which shows only the battery level and the time.
public partial class ButterySafeModeWindow
{
    const float DarkAlpha = 0.25f;

    [Bound] Text _descTitleLabel = null!;
    [Bound] Text _butteryTitleLabel = null!;
    [Bound] Text _butteryTextLabel = null!;
    [Bound] Text _dateTitleLabel = null!;
    [Bound] Text _dateTextLabel = null!;
    [Bound] GroupState _labels = null!;

    (float Level, bool IsCharging)? lastBattery;
    double dateUpdateProgressTime;

    void ShowTitles()
    {
        _descTitleLabel.Value = GetStringTable(SafeButteryModeUI02);
        _butteryTitleLabel.Value = GetStringTable(SafeButteryModeUI03);
        _dateTitleLabel.Value = GetStringTable(SafeButteryModeUI04);
    }

    void UpdateButteryState()
    {
        var level = Device.Main.BatteryLevel;
        var isCharging = Device.Main.IsCharging;
        if (lastBattery == (level, isCharging))
            return;
        lastBattery = (level, isCharging);
        var percent = level < 0 ? 100 : (int)MathF.Round(level * 100, 3);
        _butteryTextLabel.Value = $"{percent}％" + (isCharging ? $"({GetStringTable(SafeButteryModeUI05)})" : "");
    }

    void UpdateDate()
    {
        dateUpdateProgressTime -= Clock.Delta;
        if (dateUpdateProgressTime > 0)
            return;
        _dateTextLabel.Value = Clock.LocalTime.ToString("F", CommonUtilBase.GetDateCultureInfo());
        dateUpdateProgressTime = 1;
    }

    // Darkens the labels, because the game cannot dim the display itself on a desktop computer.
    void SetDarkScreenBrightness(bool isDark)
    {
        if (isCurrentDarkScreenBrightness == isDark)
            return;
        isCurrentDarkScreenBrightness = isDark;
        if (isDark)
            saveScreenBrightness = PlatformUtil.Context.systemScreenBrightness;
        PlatformUtil.Context.screenBrightness = isDark ? darkScreenBrightnessValue : saveScreenBrightness;
        _labels.Alpha = isDark ? DarkAlpha : 1;
    }
}
