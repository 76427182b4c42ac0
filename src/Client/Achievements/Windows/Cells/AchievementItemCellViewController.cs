namespace GELM.Achievement;

public sealed class AchievementItemCellViewController : AchievementCellViewControllerAbstract
{
    public AchievementInfo achieveInfo { get; private set; } = null!;
    public Action<AchievementInfo>? onSelectCell { get; set; }

    public void UpdateContent(AchievementInfo achieveInfo)
    {
        this.achieveInfo = achieveInfo;
        UpdateContent();
    }

    public override void UpdateContent()
    {
        contentView.titleText.Value = $"{achieveInfo.element.name}{achieveInfo.progressPercentText}";
        ShowMarks([achieveInfo]);
        contentView.isOpen = achieveInfo.isClear || achieveInfo is { isActive: true, isValidClearOrder: true };
    }

    public override void OnSelectCell() => onSelectCell?.Invoke(achieveInfo);
}
