using Morvik.AutoGuide.ActionNode;

namespace Morvik.AutoGuide;

/// <summary>Plays for the player: steps graphs a few times a second, and says in every frame what they want of the character.</summary>
public partial class AutoGuideController : Component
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
}
