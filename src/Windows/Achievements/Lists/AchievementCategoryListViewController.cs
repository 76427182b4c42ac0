/*
 * Fills the category column and passes each cell the current group key and a handler that forwards
 * the choice of a favourite to one event of the list.
 */
using GELM.Quest;

namespace GELM.Achievement;

public sealed class AchievementCategoryListViewController : AchievementListViewControllerAbstract<AchievementCategory, AchievementCategoryCellViewController>
{
    GroupKey groupKey;

    public GameEvent<AchievementCategory> onSelectFavorite { get; } = new();

    protected override StringTable.TableData title => StringTable.TableData.AchievementCategoryUI42;

    public void UpdateContent(GroupKey groupKey, List<AchievementCategory> categories)
    {
        // Stored before the rows are set, because Fill copies it into the cells.
        this.groupKey = groupKey;
        UpdateContent(categories);
    }

    protected override void Fill(AchievementCategoryCellViewController cell, AchievementCategory row, int index)
    {
        cell.groupKey = groupKey;
        cell.onSelectFavorite = onSelectFavorite.Raise;
        base.Fill(cell, row, index);
    }
}
