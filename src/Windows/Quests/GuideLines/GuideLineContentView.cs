using GELM.Quest;

namespace GELM.GuideLine;

/// <summary>Page with the chapters of the guide line (recommended goals in their order), and a description of the chosen chapter.</summary>
public sealed class GuideLineContentView : Component
{
    [Bound] QuestListView _groupList = null!;

    [field: Bound] public GuideLineDetailView guideLineDetailView { get; } = null!;

    public void UpdateContent() => _groupList.GetOrAddComponent<GuideLineContentViewController>().UpdateContent(guideLineDetailView);
}
