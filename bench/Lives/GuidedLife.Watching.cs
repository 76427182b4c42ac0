/*
 * Watches the simulated character in each frame and notes what a spectator would wonder about.
 * Step lets the game run on and then calls Watch, which compares the current state with fields
 * kept from the frame before, so those fields must be updated after their checks. Timers hold the
 * moment from which they count; moving one forward delays its next report. Watch also adds up
 * times for a summary every 600 seconds, and Describe words the situation for the notes.
 */
using Morvik.AutoGuide.ActionNode;
using static Morvik.AutoGuide.AutoGuidePlayerController;

// Checks made in each frame.
public sealed partial class GuidedLife
{
    /// <summary>Seconds after which a player would wonder: standing in one spot, making no progress, and being in one dialogue.</summary>
    const double LongStand = 20, LongWalk = 180, LongTalk = 60;

    const float Near = 1.5f;
    const double BetweenWeights = 600;

    /// <summary>
    /// _told holds the lines of the open dialogue and is emptied once it closes. _known keeps log
    /// texts, so that a repeated warning is noted once.
    /// </summary>
    readonly HashSet<string> _told = [], _known = [];
    readonly Dictionary<string, double> _work = [];
    Vector3 _place;
    (long Experience, int Quest, int Progress, int Field) _gain;
    double _stoodSince, _gainedAt, _weighedAt, _freeAt, _tired;
    int _errors, _level, _field, _wounds, _fights;
    bool _wasDead, _wasRunning;
    AutoType _type;

    protected override void Step()
    {
        // Earn calls base.Step directly, so its hunting loop goes without the checks below.
        base.Step();
        if (Own.Exists() && IsPlaying)
        {
            Watch();
            // Closes tutorials while the script controls the character itself, without auto-play, because tutorials block its input.
            if ((_isByHand || !Guide.IsRunning && _watcher != Watcher.New) && Lessons.HasThePlayer)
                Lessons.AbortTutorial();
        }
        else
        {
            // Nobody can walk or fight during dialogues and tutorials, so this time does not count as hesitation.
            _pushedSince = _doubtsSince = Clock.Now;
        }
        // Questions, for example whether to enlarge a full bag, also keep auto-play waiting.
        if (IsFree && UIManager.MainUIFocused)
            _freeAt = Clock.Now;
    }

    void Watch()
    {
        // _errors is the index of the next log entry to read, so entries from earlier frames are
        // not examined again.
        for (; _errors < Logged.Count; _errors++)
        {
            if (Logged[_errors].Level >= LogLevel.Warning && _known.Add(Logged[_errors].Text))
                Note($"LOG {Logged[_errors].Level}: {Logged[_errors].Text}");
        }
        if (_level != Level)
            Note($"level {_level = Level}");
        if (_field != Net.channelFieldNo)
        {
            _field = Net.channelFieldNo;
            _looksAt = 0;
            Note($"enters {SceneManager.inst.currentField?.field_jname}");
        }
        Listen();
        if (Own.isDead && !_wasDead)
            Note($"FELL beside {string.Join(", ", SceneManager.mobManager.spownMonsterList.FindAll(IsNear).Select(monster => monster.playerName))}");
        _wasDead = Own.isDead;
        // Reports only the end of the mode that was due: Hunt before the time in _hunting, another
        // type after it. With _hunting = 100, a hunt that ends at 90 is reported, but a quest that
        // ends at 90 is not. _type still holds the mode of the previous frame.
        if (_wasRunning && !Guide.IsRunning && !Own.isDead && !_isByHand && Clock.Now < _hunting == (_type == AutoType.Hunt))
        {
            Note($"STOPPED: {_type}, {Describe()}");
            _hunting = Clock.Now + Break;
        }
        _wasRunning = Guide.IsRunning;
        _type = Guide.CurrentAutoType;
        // Counts time with less than a tenth of the SP: 9 of 100 counts, 10 does not.
        _tired += 10 * Own.playerStatus.sp < Own.playerStatus.maxSp ? Clock.Delta : 0;
        _work[Work] = _work.GetValueOrDefault(Work) + Clock.Delta;
        WatchSteps();
        WatchLooks();
        WatchBlows();
        if (Clock.Now > _weighedAt + BetweenWeights)
        {
            _weighedAt = Clock.Now;
            var busiest = _work.OrderByDescending(work => work.Value).Take(5).Select(work => $"{work.Key} {work.Value / BetweenWeights:0 %}");
            // The query in busiest runs only here, so this must come before _work is cleared.
            // Blows and Looks empty their own counts when called.
            Note($"{GC.GetTotalMemory(forceFullCollection: true) / 1_000_000} MB, {_fights} fights, {string.Join(", ", busiest)}, without SP {_tired / BetweenWeights:0 %}{Blows()}{Looks()}");
            _work.Clear();
            _tired = 0;
            _fights = 0;
        }
    }

    /// <summary>
    /// The first match wins, so the last two names apply only while auto-play runs, does not rest
    /// and has an attack as its current action.
    /// </summary>
    static string Work => !Guide.IsRunning ? "by hand"
        : Guide.IsResting ? "resting"
        : Guide.MainNode?.CurrentActionNode is not AttackTargetActionNode ? "walking and talking"
        : Guide.SimulateInputDirection == Vector3.Zero ? "striking" : "going after somebody";

    static bool IsNear(FieldPlayerController monster) => !monster.isDead && Vector3.Distance(monster.Transform.Position, Own.Transform.Position) < 10;

    void WatchSteps()
    {
        var quest = Quests.trackingQuestInfo;
        var gain = (Own.playerStatus.experience, quest?.element.questId ?? 0, quest?.progressTotalCount ?? 0, Net.channelFieldNo);
        // Counts frames in which experience rose, so two enemies felled in one frame count once.
        // It needs the old _gain and must stay above its update.
        _fights += gain.experience > _gain.Experience ? 1 : 0;
        if (gain != _gain || Own.isDead)
        {
            _gain = gain;
            _gainedAt = Clock.Now;
        }
        var wounds = Guide.SimulateInputSkillTarget is { IsMob: true } target ? target.stHpRate : 0;
        // _gainedAt equals Clock.Now if the block above has just run. A change in the target's
        // health also restarts the timer, so a long fight on one spot is not taken for standing
        // still.
        if (Vector3.Distance(Own.Transform.Position, _place) > Near || Own.isDead || !Guide.IsRunning || _gainedAt == Clock.Now || wounds != _wounds)
        {
            _place = Own.Transform.Position;
            _stoodSince = Clock.Now;
            _wounds = wounds;
        }
        if (Clock.Now > _stoodSince + LongStand)
        {
            Note($"STANDS still: {Describe()}");
            // Sets the start 40 seconds ahead, so a character that stays put is reported again
            // after 60 seconds, not 20.
            _stoodSince = Clock.Now + 2 * LongStand;
        }
        if (Clock.Now > _gainedAt + LongWalk)
        {
            Note($"gets NOWHERE: {Describe()}");
            _gainedAt = Clock.Now;
        }
    }

    /// <summary>Records each line that appears in the dialogue window, once.</summary>
    void Listen()
    {
        if (!InformTextWindow.isTelling)
        {
            _told.Clear();
            return;
        }
        var lines = InformTextWindow.instance.Object.GetAllBelow<Text>().Where(text => text.Object.ActiveInHierarchy && text.Value.Length > 0);
        foreach (var text in lines.Where(text => _told.Add(text.Value)))
            Note($"\"{text.Value.ReplaceLineEndings(" ")}\"");
    }

    /// <summary>
    /// A missing action node or step leaves a blank in the text. Target, talk, lesson and window
    /// are added only while there is one.
    /// </summary>
    string Describe()
    {
        var step = GameSystem.inst.guideLineManager.leadingGuideLine?.guideID;
        var text = $"{Guide.MainNode?.CurrentActionNode?.GetType().Name}, step {step}, {Own.stHpRate} % life, {Count(IsMeal)} meals";
        if (Guide.SimulateInputSkillTarget is { } target)
        {
            var distance = Vector3.Distance(target.Transform.Position, Own.Transform.Position);
            text += $", against {target.playerName} with {Guide.SimulateInputSkill?.skillitem?.fullName}, {distance:0.0} m";
        }
        if (Talk is not null)
            text += ", in a talk";
        if (Lessons is { currentActionType: not TutorialActionElement.ActionType.None and var lesson })
            text += $", taught {lesson}";
        if (Scenes.FindComponent<FrameWindowController>() is { } window)
            text += $", in {window.GetType().Name} \"{window.frameTitle}\"";
        return text;
    }
}
