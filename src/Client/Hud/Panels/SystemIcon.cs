/*
 * Keeps a clock, a battery gauge and a combat power line up to date. OnUpdate compares the current
 * time with two deadlines, and each refresh sets its own next deadline, so the texts are not
 * rebuilt every frame. Combat power changes only when SetStatus is called.
 */
using System.Globalization;

/// <summary>Shows the time, the battery level and the character's combat power.</summary>
public sealed class SystemIcon : Component
{
    const float batteryUpdateInterval = 60, Warning = 0.2f, Empty = 0.1f;

    [Bound] Color batteryNormalColor = new(1, 1, 1), batteryWarningColor = new(1, 1, 0), batteryEmptyColor = new(1, 0.6f, 0);
    [Bound] Image _batteryGauge = null!;
    [Bound] Text _batteryText = null!, _timeText = null!;
    [Bound] Text? _inspectionText;

    double nextBatteyUpdateTime, nextTimeUpdateTime;
    string inspectionLabelText = "";

    /// <summary>
    /// Only stores the caption; the visible line changes with the next SetStatus.
    /// </summary>
    public void SetText() => inspectionLabelText = StringTable.GetStringTable(StringTable.TableData.RenewalMainUI42);

    public void SetStatus(PlayerStatus status)
    {
        // Updates the caption together with the combat power, because the language may have changed.
        SetText();
        _inspectionText?.Value = $"{inspectionLabelText}{status.Inspection:#,0}";
    }

    public void UpdateStatus(PlayerStatus status, bool isNewSet) => SetStatus(status);

    public void UpdateShowCombatPotential(bool enable) => _inspectionText?.Enabled = enable;

    protected override void OnCreate()
    {
        UpdateTime();
        UpdateBattery();
        SetText();
    }

    protected override void OnUpdate()
    {
        if (Clock.Now > nextTimeUpdateTime)
            UpdateTime();
        if (Clock.Now > nextBatteyUpdateTime)
            UpdateBattery();
    }

    void UpdateTime()
    {
        var now = Clock.LocalTime;
        _timeText.Value = Morvik.DateUtil.MomentText(now.DateTime, isShort: true);
        // Aims for one second past the next full minute, so the new minute has begun by then. At
        // second 20 the wait is 41 seconds, at second 59 it is 2.
        nextTimeUpdateTime = Clock.Now + 61 - now.Second;
    }

    void UpdateBattery()
    {
        var level = PluginUtil.GetBatteryPar();
        // Shows a full gauge on devices without a battery, so that there is no warning.
        _batteryGauge.FillAmount = level < 0 ? 1 : level;
        // The cases are tested from the top and the bounds are exclusive: 0.2 exactly already
        // gives the warning colour, and 0.1 exactly the empty colour.
        _batteryGauge.Color = _batteryGauge.FillAmount switch
        {
            > Warning => batteryNormalColor,
            > Empty => batteryWarningColor,
            _ => batteryEmptyColor,
        };
        _batteryText.Value = string.Create(CultureInfo.InvariantCulture, $"{MathF.Round(_batteryGauge.FillAmount * 100)}%");
        nextBatteyUpdateTime = Clock.Now + batteryUpdateInterval;
    }
}
