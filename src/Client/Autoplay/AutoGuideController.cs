using Morvik.AutoGuide.ActionNode;

namespace Morvik.AutoGuide;

/// <summary>Plays for the player: steps graphs a few times a second, and says in every frame what they want of the character.</summary>
public class AutoGuideController : Component
{
    readonly List<AutoGuideStatus> actionNodeList = [];
    readonly Stopwatch updateStopWatch = Stopwatch.StartNew();

    public PlayerController Owner { get; set; } = null!;

    /// <summary>The graph on which all others depend; none while nothing runs.</summary>
    public AutoGuideStatus? MainNode { get; private set; }

    public virtual bool IsRunning => MainNode is { IsRunning: true };

    /// <summary>Replaces whatever runs.</summary>
    public virtual void StartNode(IActionNode actionNode)
    {
        ResetActionNode();
        RefreshGlobalParameters();
        MainNode = new(this, actionNode);
        actionNodeList.Add(MainNode);
        MainNode.CallOnStart();
    }

    /// <summary>Runs a graph beside the main one, and no longer than that.</summary>
    public AutoGuideStatus StartSubNode(IActionNode actionNode)
    {
        RefreshGlobalParameters();
        var status = new AutoGuideStatus(this, actionNode);
        actionNodeList.Add(status);
        status.CallOnStart();
        return status;
    }

    public virtual void StopNode(bool isKill) => ResetActionNode();

    /// <summary>Ends and tells the player why.</summary>
    public virtual void StopNodeOnError(string errorMessage)
    {
        InformTextWindow.ShowText(errorMessage);
        StopNode(false);
    }

    /// <summary>Stops every graph and forgets it.</summary>
    public void ResetActionNode()
    {
        MainNode = null;
        var stopped = actionNodeList.ToArray();
        actionNodeList.Clear();
        foreach (var status in stopped)
            status.StopNode();
    }

    /// <summary>Thinks anew at once instead of waiting for its turn.</summary>
    public void ForceUpdate() => Tick(isForceUpdate: true);

    public virtual void CallOnUpdate()
    {
        RefreshGlobalParameters();
        // A node may start further graphs, or replace them all.
        for (var i = 0; i < actionNodeList.Count; i++)
            actionNodeList[i].CallOnUpdate();
    }

    /// <summary>Tells the graphs how the character is.</summary>
    public virtual void RefreshGlobalParameters()
    {
        var status = Owner.playerStatus;
        var health = Percent(status.hp, status.maxHp);
        FeelWounds(health);
        GlobalParameter.Set(ParameterType.PlayerHPRate, health);
        GlobalParameter.Set(ParameterType.PlayerSPRate, Percent(status.sp, status.maxSp));
        GlobalParameter.Set(ParameterType.CurrentFieldNo, SceneManager.inst.currentField?.field_no ?? -1);
    }

    protected override void OnCreate() => Owner = Object.Get<PlayerController>()!;

    protected override void OnUpdate() => Tick(isForceUpdate: false);

    void Tick(bool isForceUpdate)
    {
        if (MainNode is not { IsRunning: true })
            return;
        if (SceneManager.invalidGamePlay)
            SimulateInputDirection = Vector3.Zero;
        if (!isForceUpdate)
        {
            if (updateStopWatch.ElapsedMilliseconds < GlobalResources.instance.constData.autoPlayUpdateInterval)
                return;
            updateStopWatch.Restart();
        }
        CallOnUpdate();
        if (MainNode is { IsRunning: false })
            StopNode(false);
        else
            actionNodeList.RemoveAll(status => !status.IsRunning);
    }

    static int Percent(long value, long most) => most == 0 ? 0 : (int)MathF.Ceiling((float)value / most * 100);

    // Whom to leave alone: those that cannot be reached, those that are far too strong, and everybody else while it is wounded.

    const double LeftAloneTime = 15;

    /// <summary>Percent of its health below which it begins no new fight, and from which it does so again.</summary>
    const int Wounded = 40, Rested = 80;

    /// <summary>Percent of its health from which on it cares only for those that it looks for.</summary>
    const int Sound = 60;

    /// <summary>Metres within which a monster gives it no rest.</summary>
    const float AtItsHeels = 8;

    /// <summary>The action of monsters that hunt whom they notice.</summary>
    internal const int Hunts = 4;

    // A monster behind a rock would stay the nearest one, and the character would run against the rock for ever. So it is left alone for a while.
    readonly Dictionary<FieldPlayerController, double> leftAlone = [];

    /// <summary>It lets its wounds heal.</summary>
    public bool IsResting { get; private set; }

    /// <summary>Thinks of others for a while.</summary>
    public void LeaveAlone(FieldPlayerController target)
    {
        foreach (var (other, until) in leftAlone)
        {
            if (until < Clock.Now)
                leftAlone.Remove(other);
        }
        leftAlone[target] = Clock.Now + LeftAloneTime;
    }

    /// <summary>Whether it begins a fight with a monster.</summary>
    public bool Dares(FieldPlayerController monster) =>
        !IsResting && monster.stBaseLevel <= StrongestLevel && !HasLostTo(monster.monster?.monster_no ?? 0) && !IsLeftAlone(monster);

    /// <summary>Whether a monster is attacking and cannot be avoided. The character does not go back to one from which it has run away.</summary>
    public bool IsAttackedBy(FieldPlayerController monster) => Owner.foes.IsAttacker(monster) && !IsLeftAlone(monster)
        && (!IsResting || Vector3.Distance(Owner.Transform.Position, monster.Transform.Position) < AtItsHeels);

    /// <summary>
    /// Whether a monster that it was not looking for holds it up. A herd in the way comes back as fast as it falls, so a healthy character
    /// runs past.
    /// </summary>
    public bool IsHeldUpBy(FieldPlayerController monster) => IsAttackedBy(monster) && GlobalParameter.Get(ParameterType.PlayerHPRate, 100) < Sound;

    /// <summary>Whether it is better to run: there must be health left for that, too.</summary>
    public bool IsLosingTo(FieldPlayerController monster) => IsResting && 2 * monster.stHpRate > GlobalParameter.Get(ParameterType.PlayerHPRate, 100);

    bool IsLeftAlone(FieldPlayerController monster) => leftAlone.TryGetValue(monster, out var until) && Clock.Now < until;

    void FeelWounds(int healthRate)
    {
        var wasResting = IsResting;
        IsResting = healthRate < (wasResting ? Rested : Wounded);
        if (IsResting && !wasResting && IsRunning)
            LearnFromWounds();
    }

    // What the running graphs want, as one player with one pair of hands. It is asked in every frame.

    /// <summary>Whether it knows what to do now. Without that, the first portal stops it.</summary>
    public virtual bool HasSimulateInput => Any(status => status.HasSimulateInput);

    /// <summary>Whether it means to go through the portals that it touches.</summary>
    public virtual bool usePortal => Any(status => status.userPortal);

    /// <summary>Where to walk. A running skill decides that alone, otherwise the action that was started last.</summary>
    public virtual Vector3 SimulateInputDirection
    {
        get
        {
            var direction = Vector3.Zero;
            foreach (var status in actionNodeList)
            {
                if (status.SimulateInputSkill is not null)
                    return status.SimulateInputDirection;
                if (status.SimulateInputDirection is var way && way != Vector3.Zero)
                    direction = way;
            }
            return direction;
        }
        set
        {
            foreach (var status in actionNodeList)
                status.SimulateInputDirection = value;
        }
    }

    public virtual SkillInstance? SimulateInputSkill => FindSkillUser()?.SimulateInputSkill;
    public virtual FieldPlayerController? SimulateInputSkillTarget => FindSkillUser()?.SimulateInputSkillTarget;

    AutoGuideStatus? FindSkillUser() => actionNodeList.Find(status => status.SimulateInputSkill is not null);

    bool Any(Predicate<AutoGuideStatus> check) => actionNodeList.Exists(check);

    // What it learns from fights that went badly. With the next level all of it is forgotten.

    /// <summary>How many levels weaker the foes are that it looks for then.</summary>
    const int Lesson = 2;

    /// <summary>Having to rest after fewer fights than this is a bad hunt. This many bad hunts may be chance.</summary>
    const int GoodHunt = 3, MostBadHunts = 2;

    /// <summary>Rulers are well again when it comes back. After this many fights in vain it first needs another level.</summary>
    const int MostFlights = 2;

    /// <summary>From whom it had to run, on which level, and how often.</summary>
    readonly Dictionary<int, (int Level, int Times)> flights = [];
    (int Level, int Times) lessons;
    int wins, badHunts;

    /// <summary>The highest level of monsters that it dares to fight.</summary>
    public int StrongestLevel => Owner.playerStatus.level + GlobalResources.instance.constData.autoPlayLevelsAbove - Lesson * LessonsOf(lessons);

    // In a room there are no other monsters to grow by.
    static bool IsInOpenField => SceneManager.inst.currentField is { field_no: < SceneManager.FirstInstanceField };

    /// <summary>Whether it has to grow before it goes to a ruler again.</summary>
    public bool HasLostTo(int monsterNo) => LessonsOf(flights.GetValueOrDefault(monsterNo)) >= MostFlights;

    public void NoteWin() => wins++;

    /// <summary>Notes a fight that it ends by running. Of a herd there are weaker ones to begin with.</summary>
    public void LearnFromFlight(FieldPlayerController monster)
    {
        if (!IsInOpenField || monster.monster is not { monster_no: var kind } || GuidePrey.IsHerd(SceneManager.inst.currentField!.field_no, kind))
            return;
        flights[kind] = Learn(flights.GetValueOrDefault(kind));
        if (HasLostTo(kind))
            InformTextWindow.ShowText(string.Format(StringTable.MonsterTooStrong, monster.playerName));
    }

    protected void LearnFromFall() => lessons = Learn(lessons);

    void LearnFromWounds()
    {
        badHunts = wins < GoodHunt && IsInOpenField ? badHunts + 1 : 0;
        wins = 0;
        // Still weaker ones would bring next to nothing.
        if (badHunts < MostBadHunts || LessonsOf(lessons) > 0)
            return;
        badHunts = 0;
        LearnFromFall();
        InformTextWindow.ShowText(Owner.playerStatus.statusPoint > 0 ? string.Format(StringTable.GuideSeeksWeakerSpendPoints, Owner.playerStatus.statusPoint) : StringTable.GuideSeeksWeaker);
        GameSystem.inst.tutorialFlowManager.TeachNow(TutorialActionElement.ActionType.StatusUp);
    }

    (int, int) Learn((int Level, int Times) before) => (Owner.playerStatus.level, LessonsOf(before) + 1);

    int LessonsOf((int Level, int Times) lessons) => lessons.Level == Owner.playerStatus.level ? lessons.Times : 0;
}
