/*
 * Applies the particle action of the timetable entry that PvpTimetableEffect has made current, and
 * returns to the component's own starting behaviour when no entry applies.
 */
namespace Designer;

/// <summary>Starts and stops particle effects in an arena at set times of the battle.</summary>
public sealed class PvpParticleController : PvpTimetableEffect<PvpParticleController.TimetableEntry>
{
    /// <summary>
    /// Play has the value 0, so an entry whose action was not set plays.
    /// </summary>
    public enum ParticleAction { Play, Pause, Stop, StopAndClear }

    [Bound]
    public sealed class TimetableEntry : IPvpTimetableEntry
    {
        [Bound] public int startTimeSeconds;
        [Bound] public ParticleAction action;

        public int StartTimeSeconds => startTimeSeconds;
    }

    [Bound] public ParticleSystem particleSystemComponent = null!;

    /// <summary>
    /// Entries passed over are not replayed: with Play at 60 and Pause at 30, entering the
    /// timetable at 20 calls just Pause. The remaining time is not used, so a late entry acts as if
    /// on time.
    /// </summary>
    public override void ChangeEntry(TimetableEntry entry, int remainingTimeSeconds)
    {
        switch (entry.action)
        {
            case ParticleAction.Play:
                particleSystemComponent.Play();
                break;
            case ParticleAction.Pause:
                particleSystemComponent.Pause();
                break;
            case ParticleAction.Stop:
                particleSystemComponent.Stop();
                break;
            case ParticleAction.StopAndClear:
                StopAndClear();
                break;
        }
    }

    public override void ChangeDefault()
    {
        if (particleSystemComponent.PlaysAutomatically)
            particleSystemComponent.Play();
        else
            StopAndClear();
    }

    void StopAndClear()
    {
        particleSystemComponent.Stop();
        particleSystemComponent.Clear();
    }
}
