namespace GELM.Quest;

/// <summary>A column of the quest window.</summary>
public sealed class QuestListView : Component
{
    [Bound] Text _titleLabel = null!;
    [Bound] ScrollView _scrollRect = null!;
    [Bound] SmartScrollController _smartScrollController = null!;

    public Text titleLabel => _titleLabel;
    public ScrollView scrollRect => _scrollRect;
    public SmartScrollController smartScrollController => _smartScrollController;
}
