using GELM.Quest;

namespace GELM.Achievement;

public sealed class AchievementCategoryListViewController : QuestListViewControllerAbstract<AchievementCategory, AchievementCategoryCellViewController>
{
    GroupKey groupKey;

    public GameEvent<AchievementCategory> onSelectFavorite { get; } = new();

    protected override StringTable.TableData title => StringTable.TableData.AchievementCategoryUI42;

    public void UpdateContent(GroupKey groupKey, List<AchievementCategory> achieveCategoryList)
    {
        this.groupKey = groupKey;
        SetRows(achieveCategoryList);
    }

    public void SetPosition(int index) => ScrollTo(index);

    protected override void Fill(AchievementCategoryCellViewController cell, AchievementCategory row, int index)
    {
        cell.onSelectCell = _ => SelectCell(index);
        cell.onSelectFavorite = onSelectFavorite.Raise;
        cell.UpdateContent(groupKey, row);
    }
}
