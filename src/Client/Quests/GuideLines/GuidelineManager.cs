/// <summary>Decides which guide line the player follows. There are none yet.</summary>
public sealed class GuidelineManager
{
    /// <summary>Shows or hides the line in the field.</summary>
    public bool Visible { get; set; }

    /// <summary>Raised with what is to be done now, or with none.</summary>
    public GameEvent<GuideLineElement?> onMissionUpdate { get; } = new();

    /// <summary>Whether the step in progress asks for a quest.</summary>
    public bool IsQuestTarget(int questId) => false;

    public void UpdateGuideLine(bool isFlash)
    {
    }
}
