using GELM.Quest;

namespace GELM.GuideLine;

/// <summary>The chapters of the guide line, and all about the chosen one.</summary>
public sealed class GuideLineContentView : Component
{
    [Bound] QuestListView _groupList = null!;

    [field: Bound] public GuideLineDetailView guideLineDetailView { get; } = null!;

    public void UpdateContent() => _groupList.GetOrAddComponent<GuideLineContentViewController>().UpdateContent(guideLineDetailView);
}
