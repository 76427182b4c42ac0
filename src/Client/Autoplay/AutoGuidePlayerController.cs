namespace Morvik.AutoGuide;

public partial class AutoGuidePlayerController : AutoGuideController
{
    public enum AutoType { None, GuideAndQuest, Hunt }

    /// <summary>Whether it can lead the character yet. Until then nobody is offered a guide.</summary>
    public static bool KnowsTheWay => false;

    public AutoType CurrentAutoType { get; private set; }

    /// <summary>It ran when the character died, and may go on after a revival.</summary>
    public bool withKillStop { get; set; }

    public void BeginWithSetting(AutoType autoType) => Begin(autoType);

    public void Begin(AutoType autoType)
    {
        CurrentAutoType = autoType;
        NotOpenYet.Tell("auto-play");
    }

    /// <summary>Lets the player do something by hand; a negative time is the usual one.</summary>
    public virtual void PauseAndRestart(float duration)
    {
    }

    public bool CheckIsRunning(AutoType type) => IsRunning && CurrentAutoType == type;

    public override void StopNode(bool isKill)
    {
        withKillStop = isKill && IsRunning;
        base.StopNode(isKill);
    }
}
