/*
 * Fills the row of one category from the achievements in it and passes a press on its favorite
 * button to onSelectFavorite.
 */
using GELM.Quest;
using SystemExtension.String;

namespace GELM.Achievement;

public sealed class AchievementCategoryCellViewController : AchievementCellViewControllerAbstract<AchievementCategory>
{
    /// <summary>The group whose categories are listed.</summary>
    public GroupKey groupKey { get; set; }
    public Action<AchievementCategory>? onSelectFavorite { get; set; }

    public override void UpdateContent()
    {
        var (key, achievements) = row;
        // Among the favorites, the group name of the first achievement is put above the category
        // name; an empty category shows its name alone.
        contentView.titleText.Value = groupKey == META.favoriteGroupKey && achievements is [var first, ..]
            ? $"{Small($"{first.element.achieveGroupName.ToFlatText(nonBreak: true)}\n")}{key.name}" : key.name ?? "";
        ShowMarks(achievements);
        // A single guild achievement is enough to rule the button out.
        Show(contentView.favoriteButton, GlobalResources.instance.constData.enableAchieveFavorite && key.id > 0 && !achievements.Exists(info => info.element.isGuildAchieve));
        Show(contentView.favoriteSelectGraphic, achievements.Exists(info => info.isFavorite));
        contentView.isOpen = achievements.Exists(info => info.isActive);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Reads row when pressed, so it reports the category shown then.
        contentView.favoriteButton?.OnClick.Add(() => onSelectFavorite?.Invoke(row));
    }
}
