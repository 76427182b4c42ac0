namespace Morvik.AutoGuide;

/// <summary>Plays for the player. There are no routes for it yet, so it never runs, and wants nothing.</summary>
public class AutoGuideController : Component
{
    public bool IsRunning { get; protected set; }

    /// <summary>Whether it knows what to do now; whoever does not is stopped by the first portal.</summary>
    public virtual bool HasSimulateInput => false;

    /// <summary>Whether it means to go through the portals that it touches.</summary>
    public virtual bool usePortal => false;

    public virtual Vector3 SimulateInputDirection => Vector3.Zero;
    public virtual SkillInstance? SimulateInputSkill => null;
    public virtual FieldPlayerController? SimulateInputSkillTarget => null;

    /// <summary>Thinks anew at once instead of waiting for its turn.</summary>
    public virtual void ForceUpdate()
    {
    }

    public virtual void StopNode(bool isKill) => IsRunning = false;

    /// <summary>Ends and tells the player why.</summary>
    public void StopNodeOnError(string errorMessage)
    {
        InformTextWindow.ShowText(errorMessage);
        StopNode(false);
    }
}
