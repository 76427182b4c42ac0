/*
 * Plays, cross-fades or stops clips as the timetable of PvpTimetableEffect reaches its entries.
 * The base class calls ChangeEntry when an entry becomes current and ChangeDefault when none
 * applies. The two share currentClipName: it is null until an entry has been applied, and while it
 * is null ChangeDefault leaves the Animator alone.
 */
namespace Designer;

/// <summary>Starts animations in an arena at set times of the battle.</summary>
public sealed class PvpAnimationController : PvpTimetableEffect<PvpAnimationController.TimetableEntry>
{
    [Bound]
    public sealed class TimetableEntry : IPvpTimetableEntry
    {
        [Bound] public int startTimeSeconds;
        [Bound] public string animationClipName = "";
        [Bound] public float fadeLengthSeconds;
        [Bound] public bool syncStartTime;

        public int StartTimeSeconds => startTimeSeconds;
    }

    [Bound] public Animator animationComponent = null!;
    string? currentClipName;

    public override void ChangeEntry(TimetableEntry entry, int remainingTimeSeconds)
    {
        currentClipName = entry.animationClipName;
        if (currentClipName.Length == 0)
        {
            animationComponent.Stop();
            return;
        }
        // Seconds since the entry was due: an entry at 60 applied at 58 has a lag of 2, so a
        // 5-second fade is shortened to 3.
        var lag = entry.startTimeSeconds - remainingTimeSeconds;
        if (entry.fadeLengthSeconds > lag)
            animationComponent.CrossFade(currentClipName, entry.fadeLengthSeconds - lag);
        else
            animationComponent.Play(currentClipName);
        if (entry.syncStartTime && animationComponent[currentClipName] is { } state)
            state.Time = lag;
    }

    public override void ChangeDefault()
    {
        if (currentClipName is null)
            return;
        animationComponent.Stop();
        if (animationComponent is { PlaysAutomatically: true, DefaultName.Length: > 0 })
            animationComponent.Play();
        currentClipName = null;
    }
}
