using Morvik.AutoGuide.ActionNode;

namespace Morvik.AutoGuide;

/// <summary>
/// Controls the character for the player (auto-play). Runs several action graphs, which each decide one thing, such as walking or fighting,
/// and combines their decisions in every frame.
/// </summary>
public partial class AutoGuideController : Component
{
    readonly List<AutoGuideStatus> actionNodeList = [];
    readonly Stopwatch updateStopWatch = Stopwatch.StartNew();

    public PlayerController Owner { get; set; } = null!;

    /// <summary>The main graph. The other graphs stop together with it. Null while auto-play is off.</summary>
    public AutoGuideStatus? MainNode { get; private set; }

    public virtual bool IsRunning => MainNode is { IsRunning: true };

    /// <summary>Starts a graph and stops all graphs that are running.</summary>
    public virtual void StartNode(IActionNode actionNode)
    {
        ResetActionNode();
        RefreshGlobalParameters();
        MainNode = new(this, actionNode);
        actionNodeList.Add(MainNode);
        MainNode.CallOnStart();
    }

    /// <summary>Starts an additional graph that runs alongside the main one and stops together with it.</summary>
    public AutoGuideStatus StartSubNode(IActionNode actionNode)
    {
        RefreshGlobalParameters();
        var status = new AutoGuideStatus(this, actionNode);
        actionNodeList.Add(status);
        status.CallOnStart();
        return status;
    }

    public virtual void StopNode(bool isKill) => ResetActionNode();

    /// <summary>Stops auto-play, and shows the player the reason.</summary>
    public virtual void StopNodeOnError(string errorMessage)
    {
        InformTextWindow.ShowText(errorMessage);
        StopNode(false);
    }

    /// <summary>Stops and removes all graphs.</summary>
    public void ResetActionNode()
    {
        MainNode = null;
        var stopped = actionNodeList.ToArray();
        actionNodeList.Clear();
        foreach (var status in stopped)
            status.StopNode();
    }

    /// <summary>Updates the graphs immediately instead of waiting for the next tick.</summary>
    public void ForceUpdate() => Tick(isForceUpdate: true);

    public virtual void CallOnUpdate()
    {
        RefreshGlobalParameters();
        // Nodes may add graphs during this loop, or replace all of them.
        for (var i = 0; i < actionNodeList.Count; i++)
            actionNodeList[i].CallOnUpdate();
    }

    /// <summary>Updates the values that graphs can read, such as the character's health.</summary>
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

    // Decisions of all running graphs, combined into the input for the character. They are read in every frame.

    /// <summary>Whether auto-play is controlling the character now. If it is not, touching a portal stops auto-play.</summary>
    public virtual bool HasSimulateInput => Any(status => status.HasSimulateInput);

    /// <summary>Whether auto-play wants to enter the portal that the character touches.</summary>
    public virtual bool usePortal => Any(status => status.userPortal);

    /// <summary>
    /// Direction in which the character walks. If a graph is using a skill, it decides the direction; otherwise the most recently started
    /// graph does.
    /// </summary>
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
