namespace GELM.Quest;

/// <summary>Column of the quest window: a title and a list.</summary>
public sealed class QuestListView : Component
{
    [field: Bound] public Text titleLabel { get; } = null!;
    [field: Bound] public ScrollView scrollRect { get; } = null!;
    [field: Bound] public SmartScrollController smartScrollController { get; } = null!;
}
