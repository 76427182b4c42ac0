namespace GELM.Quest;

public sealed class QuestGroupListViewController : QuestListViewControllerAbstract<QuestGroup, QuestGroupCellViewController>
{
    protected override StringTable.TableData title => StringTable.TableData.IntegrateQuestCategory6;

    public void UpdateContent(List<QuestGroup> groupList) => SetRows(groupList);

    public void SetPosition(int index) => ScrollTo(index);

    protected override void Fill(QuestGroupCellViewController cell, QuestGroup row, int index)
    {
        cell.onSelectCell = _ => SelectCell(index);
        cell.UpdateContent(row);
    }
}
