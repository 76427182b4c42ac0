using GELM.Quest;
using SystemExtension.String;

namespace GELM.Achievement;

public sealed class AchievementCategoryCellViewController : AchievementCellViewControllerAbstract
{
    public GroupKey groupKey { get; private set; }
    public AchievementCategory achieveCategoryPair { get; private set; } = null!;
    public Action<AchievementCategory>? onSelectCell { get; set; }
    public Action<AchievementCategory>? onSelectFavorite { get; set; }

    public void UpdateContent(GroupKey groupKey, AchievementCategory achieveCategoryPair)
    {
        (this.groupKey, this.achieveCategoryPair) = (groupKey, achieveCategoryPair);
        UpdateContent();
    }

    public override void UpdateContent()
    {
        var (key, achievements) = achieveCategoryPair;
        contentView.titleText.Value = groupKey == META.favoriteGroupKey && achievements is [var first, ..]
            ? $"{Small($"{first.element.achieveGroupName.ToFlatText(nonBreak: true)}\n")}{key.name}" : key.name ?? "";
        ShowMarks(achievements);
        Show(contentView.favoriteButton, GlobalResources.instance.constData.enableAchieveFavorite && !achievements.Exists(info => info.element.isGuildAchieve));
        Show(contentView.favoriteSelectGraphic, achievements.Exists(info => info.isFavorite));
        contentView.isOpen = achievements.Exists(info => info.isActive);
    }

    public override void OnSelectCell() => onSelectCell?.Invoke(achieveCategoryPair);

    public void OnSelectFavorite() => onSelectFavorite?.Invoke(achieveCategoryPair);

    protected override void OnCreate()
    {
        base.OnCreate();
        contentView.favoriteButton?.OnClick.Add(OnSelectFavorite);
    }
}
