/// <summary>Decides which guide line the player follows. There are none yet.</summary>
public sealed class GuidelineManager
{
    /// <summary>Shows or hides the line in the field.</summary>
    public bool Visible { get; set; }

    /// <summary>Raised with what is to be done now, or with none.</summary>
    public GameEvent<GuideLineElement?> onMissionUpdate { get; } = new();

    /// <summary>Whether a quest is what leads the player on. Without guide lines every quest does.</summary>
    public bool IsQuestTarget(int questId) => true;

    public void UpdateGuideLine(bool isFlash)
    {
    }
}
