namespace Morvik.AutoGuide;

/// <summary>Plays for the player. There are no routes for it yet, so it never runs.</summary>
public class AutoGuideController : Component
{
    public bool IsRunning { get; protected set; }

    public virtual void StopNode(bool isKill) => IsRunning = false;

    public virtual void StopNodeOnError(string errorMessage)
    {
        Log.Info("autoplay", errorMessage);
        StopNode(false);
    }
}
