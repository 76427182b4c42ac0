using GELM.Quest;

namespace GELM.Achievement;

public sealed class AchievementItemListViewController : QuestListViewControllerAbstract<AchievementInfo, AchievementItemCellViewController>
{
    protected override StringTable.TableData title => StringTable.TableData.AchievementCategoryUI43;

    public void UpdateContent(List<AchievementInfo> achieveItemList) => SetRows(achieveItemList);

    public void SetPosition(int index) => ScrollTo(index);

    protected override void Fill(AchievementItemCellViewController cell, AchievementInfo row, int index)
    {
        cell.onSelectCell = _ => SelectCell(index);
        cell.UpdateContent(row);
    }
}
