// Notices and lines of text cover the same part of the screen, so they take turns. A notice waits until the visible lines have disappeared.
// Lines that are waiting at the end of a notice come before the next one.
public partial class TweenMessageManager
{
    /// <summary>Maximum number of seconds after a notice during which waiting lines come before the next notice.</summary>
    const double TurnOfLines = 10;

    /// <summary>
    /// Seconds during which new lines can still be added to the visible ones while a notice is waiting, so that related lines appear
    /// together.
    /// </summary>
    const double Joining = 3;

    /// <summary>
    /// Seconds that a line waits until a visible notice has disappeared. After that it is shown beside the notice, where there is space for
    /// a single line.
    /// </summary>
    const double Patience = 3;

    // Time when the last notice disappeared; null if lines have had their turn since then.
    double? lastSeen;

    // Time when the next notice began to wait for the visible lines; null if it is not its turn.
    double? waitsSince;

    /// <summary>Whether a notice is visible.</summary>
    public static bool IsShowing => instance.Exists() && instance.nowMessage.Exists();

    /// <summary>Whether a notice is visible, or will appear as soon as the visible lines of text have disappeared.</summary>
    public static bool IsBusy => IsShowing || instance.Exists() && (instance.waitsSince is { } since
        ? !InformTextWindow.isTelling || Clock.Now >= since + Joining
        // Banners come before lines that are queued in the same frame, because most of them name the place that the lines are about.
        : instance.nextBanners is not null && instance.lastSeen is null);

    /// <summary>Whether the next line of text may appear.</summary>
    /// <param name="since">Time when the line began to wait.</param>
    public static bool MayLineCome(double since) => !IsBusy || IsShowing && !InformTextWindow.isTelling && Clock.Now > since + Patience;

    /// <summary>Returns whether the next notice appears now. Urgent banners never wait.</summary>
    bool TakesTurn(bool isThere)
    {
        var isUrgent = urgentBannerQueue.Count > 0;
        if (InformTextWindow.isTelling && !(InformTextWindow.hasNews && Clock.Now < lastSeen + TurnOfLines))
            lastSeen = null;
        var isNext = isThere && (isUrgent || lastSeen is null || !InformTextWindow.hasNews);
        waitsSince = isNext ? waitsSince ?? Clock.Now : null;
        return isNext && (isUrgent || !InformTextWindow.isTelling);
    }
}
