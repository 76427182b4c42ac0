namespace GELM.Quest;

public sealed class QuestCategoryListViewController : QuestListViewControllerAbstract<QuestCategory, QuestCategoryCellViewController>
{
    GroupKey groupKey;

    public GameEvent<QuestCategory> onSelectFavorite { get; } = new();

    protected override StringTable.TableData title => StringTable.TableData.IntegrateQuestCategory7;

    public void UpdateContent(GroupKey groupKey, List<QuestCategory> categoryList)
    {
        this.groupKey = groupKey;
        SetRows(categoryList);
    }

    public void SetPosition(int index) => ScrollTo(index);

    protected override void Fill(QuestCategoryCellViewController cell, QuestCategory row, int index)
    {
        cell.onSelectCell = _ => SelectCell(index);
        cell.onSelectFavorite = onSelectFavorite.Raise;
        cell.UpdateContent(groupKey, row);
    }
}
