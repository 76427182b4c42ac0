using static GuidelineManager;

namespace GELM.Quest;

/// <summary>Fills a row with a chapter of the guide line (recommended goals). A kite marks the chapter that the guide follows.</summary>
public sealed class GuideLineCellViewController : QuestCellViewControllerAbstract
{
    GuideLineGroup guideLineGroup = null!;

    public Action<GuideLineGroup>? onSelectCell { get; set; }

    public override void OnSelectCell() => onSelectCell?.Invoke(guideLineGroup);

    public void UpdateContent(GuideLineGroup guideLineGroup)
    {
        this.guideLineGroup = guideLineGroup;
        UpdateContent();
    }

    public override void UpdateContent()
    {
        var isCleared = META.CheckClearedGuideLine(guideLineGroup.element);
        contentView.titleText.Value = guideLineGroup.element.groupName;
        Show(contentView.newIcon, guideLineGroup.isNew);
        Show(contentView.clearIcon, isCleared);
        Show(contentView.gainWaiNormalIcon, guideLineGroup == GameSystem.inst.guideLineManager.activeGroup);
        contentView.isOpen = isCleared || META.CheckCanBeginGuideLine(guideLineGroup.element);
    }
}
