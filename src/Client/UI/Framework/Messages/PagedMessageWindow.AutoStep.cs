/*
 * Counts down the seconds for a page and at zero raises the click of the background button, so an
 * automatic turn takes the same path as a click by the player. That path calls ResetAutoStepTime,
 * which restarts the count. InitSetting calls SetupAutoStep after showing the first page; from
 * then on OnUpdate drives UpdateAutoStep while this window has the focus.
 */
using System.Globalization;
using Morvik.Context.PlayerPrefsService;

// Turns the pages of a conversation automatically, unless the player has switched this off.
public partial class PagedMessageWindow
{
    public const int AUTO_STEP_DOT_PER_SECOND = 3;

    [Bound] Button autoStepTimeButton = null!;
    [Bound] Text autoStepTime = null!;
    [Bound] LoadProgressText? autoStepTimeProgress;
    bool isAutoStepEnabled;
    float autoStepRemainSeconds;
    /// <summary>
    /// Number last written to the label. A count is never -1, so this value forces the next write.
    /// </summary>
    int autoStepDispSeconds = -1;

    public void OnAutoStepTimeButton() => SetAutoStepEnabled(!isAutoStepEnabled);

    void SetupAutoStep()
    {
        if (autoStepTimeProgress.Exists())
        {
            autoStepTimeProgress.dotCountMin = 0;
            autoStepTimeProgress.dotCountMax = 3;
            autoStepTimeProgress.intervalSec = 1f / AUTO_STEP_DOT_PER_SECOND;
        }
        SetAutoStepEnabled(ApplicationConfig.enablePagedMessageAutoStep);
    }

    void SetAutoStepEnabled(bool isEnabled)
    {
        isAutoStepEnabled = isEnabled;
        if (ApplicationConfig.enablePagedMessageAutoStep != isEnabled)
            ApplicationConfig.enablePagedMessageAutoStep = isEnabled;
        if (autoStepTimeProgress.Exists())
            autoStepTimeProgress.Enabled = isEnabled;
        if (isEnabled)
            ResetAutoStepTime();
        else
            autoStepTime.Value = StringTable.GetStringTable(StringTable.TableData.PagedMessageWindowUI2);
    }

    void ResetAutoStepTime()
    {
        autoStepRemainSeconds = GlobalResources.instance.constData.pagedMessageAutoStepTime;
        autoStepDispSeconds = -1;
        ApplyAutoStepProgressText();
    }

    void UpdateAutoStep()
    {
        // The turn that ends the last page hides the button, which stops the count while the
        // picture fades out.
        if (!isAutoStepEnabled || !isInit || !autoStepTimeButton.Object.ActiveInHierarchy)
            return;
        autoStepRemainSeconds -= (float)Clock.Delta;
        ApplyAutoStepProgressText();
        if (autoStepRemainSeconds <= 0)
            backGroundButton.OnClick.Raise();
    }

    void ApplyAutoStepProgressText()
    {
        if (!isAutoStepEnabled || !autoStepTimeProgress.Exists())
            return;
        // Rounding up shows 3 for 2.1 remaining seconds; an overshoot such as -1.5 is raised to 0.
        var seconds = Math.Max(0, (int)MathF.Ceiling(autoStepRemainSeconds));
        if (seconds == autoStepDispSeconds)
            return;
        autoStepDispSeconds = seconds;
        autoStepTimeProgress.baseText = seconds.ToString(CultureInfo.InvariantCulture);
    }
}
