/*
 * Fills the row of a group, where the favorites also show their category count against the
 * maximum, such as "(3/10)".
 */
namespace GELM.Achievement;

public sealed class AchievementGroupCellViewController : AchievementCellViewControllerAbstract<AchievementGroup>
{
    public override void UpdateContent()
    {
        contentView.titleText.Value = row.key == META.favoriteGroupKey
            ? $"{row.key.name} ({row.categories.Count}/{GlobalResources.instance.constData.achieveFavoriteMax})"
            : row.key.name ?? "";
        // Marks cover all categories of the group.
        ShowMarks([.. row.achievements]);
        contentView.isOpen = row.achievements.Any(info => info.isActive);
    }
}
