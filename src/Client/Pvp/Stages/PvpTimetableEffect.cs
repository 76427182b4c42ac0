using static PvController;

namespace Designer;

/// <summary>Effect in an arena that changes at set times of the battle.</summary>
public abstract class PvpStageEffect : Component
{
    public abstract void UpdatePvState(PvState pvState, int remainingTimeSeconds);
}

public enum PvpTimetableId { None, Waiting, Playing, Exiting }

public interface IPvpTimetableEntry
{
    /// <summary>The entry starts when this many seconds remain on the room's clock.</summary>
    int StartTimeSeconds { get; }
}

/// <summary>Effect with three timetables: for the time before, during and after the battle.</summary>
public abstract class PvpTimetableEffect<T> : PvpStageEffect where T : IPvpTimetableEntry
{
    static readonly T[] emptyTimetable = [];

    /// <summary>Entries of each timetable, sorted by time.</summary>
    [Bound] public T[] waitingTimetable = emptyTimetable, playingTimetable = emptyTimetable, exitingTimetable = emptyTimetable;

    PvpTimetableId currentTimetableId;
    int currentIndex = -1;

    public override void UpdatePvState(PvState pvState, int remainingTimeSeconds)
    {
        var id = GetTimetableIdFor(pvState);
        if (id == currentTimetableId)
            UpdateTime(remainingTimeSeconds);
        else
            ChangeTimetable(id, remainingTimeSeconds);
    }

    /// <summary>Switches to the default state, which the effect has without a timetable.</summary>
    public abstract void ChangeDefault();
    public abstract void ChangeEntry(T entry, int remainingTimeSeconds);

    static PvpTimetableId GetTimetableIdFor(PvState pvState) => pvState switch
    {
        PvState.Create or PvState.Waiting or PvState.Stundby => PvpTimetableId.Waiting,
        PvState.Playing => PvpTimetableId.Playing,
        PvState.End or PvState.ExitWait => PvpTimetableId.Exiting,
        _ => PvpTimetableId.None,
    };

    T[] GetTimetableFor(PvpTimetableId id) => id switch
    {
        PvpTimetableId.Waiting => waitingTimetable,
        PvpTimetableId.Playing => playingTimetable,
        PvpTimetableId.Exiting => exitingTimetable,
        _ => emptyTimetable,
    };

    void ChangeTimetable(PvpTimetableId id, int remainingTimeSeconds)
    {
        var timetable = GetTimetableFor(id);
        currentTimetableId = id;
        currentIndex = Array.FindLastIndex(timetable, entry => entry.StartTimeSeconds >= remainingTimeSeconds);
        if (currentIndex >= 0)
        {
            ChangeEntry(timetable[currentIndex], remainingTimeSeconds);
            return;
        }
        // Until the first entry of the new timetable starts, keep the last state of the previous timetable.
        for (var earlier = id - 1; earlier >= PvpTimetableId.Waiting; earlier--)
        {
            if (GetTimetableFor(earlier) is not [.., var last])
                continue;
            ChangeEntry(last, 0);
            return;
        }
        ChangeDefault();
    }

    void UpdateTime(int remainingTimeSeconds)
    {
        var timetable = GetTimetableFor(currentTimetableId);
        var index = currentIndex;
        while (index + 1 < timetable.Length && timetable[index + 1].StartTimeSeconds >= remainingTimeSeconds)
            index++;
        if (index == currentIndex)
            return;
        currentIndex = index;
        ChangeEntry(timetable[index], remainingTimeSeconds);
    }
}
