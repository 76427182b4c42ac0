/*
 * Simulates the battle clock for the PvpStageEffect components found when this one was enabled. An
 * update first advances the time if isPlaying is set, then compares the timetable and the whole
 * seconds with those sent last, and calls UpdatePvState if either differs. The timetable and time
 * can also be set from outside while isPlaying is off.
 */
using static PvController;

namespace Designer;

/// <summary>Plays the timed effects of an arena without a battle, for testing.</summary>
public sealed class PvpAnimationControllerDebugDriver : Component
{
    [Bound] public bool isPlaying;
    [Bound] public PvpTimetableId currentTimetable;
    [Bound] public float currentTime;
    [Bound] public int waitingTime = 1800, playingTime = 180, exitingTime;

    PvpTimetableId lastTimetable;
    float lastTime;
    List<PvpStageEffect> stageEffects = [];

    protected override void OnEnable() => stageEffects = Scenes.FindComponents<PvpStageEffect>();

    protected override void OnDisable() => stageEffects = [];

    protected override void OnUpdate()
    {
        if (isPlaying)
            Advance();
        var seconds = (int)currentTime;
        var lastSeconds = (int)lastTime;
        if (currentTimetable == lastTimetable && seconds == lastSeconds)
            return;
        var state = currentTimetable switch
        {
            PvpTimetableId.Waiting => PvState.Waiting,
            PvpTimetableId.Playing => PvState.Playing,
            PvpTimetableId.Exiting => PvState.End,
            _ => PvState.Non,
        };
        foreach (var effect in stageEffects)
        {
            // PvpTimetableEffect only steps forwards within a timetable. Passing Non first returns
            // it to its default, so the next call searches the timetable anew, for instance after
            // the time was set from 20 back to 90.
            if (currentTimetable != lastTimetable || seconds > lastSeconds)
                effect.UpdatePvState(PvState.Non, seconds);
            effect.UpdatePvState(state, seconds);
        }
        lastTimetable = currentTimetable;
        lastTime = currentTime;
    }

    void Advance()
    {
        currentTime -= (float)Clock.GameDelta;
        // The cast drops the fraction, so 0.9 already counts as 0 and ends the timetable.
        if ((int)currentTime > 0)
            return;
        (currentTimetable, currentTime) = currentTimetable switch
        {
            PvpTimetableId.None => (PvpTimetableId.Waiting, waitingTime),
            PvpTimetableId.Waiting => (PvpTimetableId.Playing, playingTime),
            PvpTimetableId.Playing => (PvpTimetableId.Exiting, exitingTime),
            _ => (currentTimetable, currentTime),
        };
    }
}
