namespace GELM.Quest;

/// <summary>A column of the quest window.</summary>
public sealed class QuestListView : Component
{
    [field: Bound] public Text titleLabel { get; } = null!;
    [field: Bound] public ScrollView scrollRect { get; } = null!;
    [field: Bound] public SmartScrollController smartScrollController { get; } = null!;
}
