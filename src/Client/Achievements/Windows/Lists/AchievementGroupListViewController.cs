using GELM.Quest;

namespace GELM.Achievement;

public sealed class AchievementGroupListViewController : QuestListViewControllerAbstract<AchievementGroup, AchievementGroupCellViewController>
{
    protected override StringTable.TableData title => StringTable.TableData.AchievementCategoryUI41;

    public void UpdateContent(List<AchievementGroup> achieveGroupList) => SetRows(achieveGroupList);

    public void SetPosition(int index) => ScrollTo(index);

    protected override void Fill(AchievementGroupCellViewController cell, AchievementGroup row, int index)
    {
        cell.onSelectCell = _ => SelectCell(index);
        cell.UpdateContent(row);
    }
}
