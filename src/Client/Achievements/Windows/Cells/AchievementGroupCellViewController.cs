namespace GELM.Achievement;

public sealed class AchievementGroupCellViewController : AchievementCellViewControllerAbstract
{
    public AchievementGroup achieveGroupPair { get; private set; } = null!;
    public Action<AchievementGroup>? onSelectCell { get; set; }

    public void UpdateContent(AchievementGroup achieveGroupPair)
    {
        this.achieveGroupPair = achieveGroupPair;
        UpdateContent();
    }

    public override void UpdateContent()
    {
        var key = achieveGroupPair.key;
        contentView.titleText.Value = key == META.favoriteGroupKey
            ? $"{key.name}{Small($"({achieveGroupPair.categories.Count}/{GlobalResources.instance.constData.achieveFavoriteMax})")}"
            : key.name ?? "";
        ShowMarks([.. achieveGroupPair.achievements]);
        contentView.isOpen = achieveGroupPair.achievements.Any(info => info.isActive);
    }

    public override void OnSelectCell() => onSelectCell?.Invoke(achieveGroupPair);
}
