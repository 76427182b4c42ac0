namespace GELM.Quest;

public sealed class QuestItemListViewController : QuestListViewControllerAbstract<QuestInfo, QuestItemCellViewController>
{
    GroupKey groupKey;
    NPCElement? npcElement;

    protected override StringTable.TableData title => StringTable.TableData.IntegrateQuestCategory8;

    public void UpdateContent(GroupKey groupKey, List<QuestInfo> itemList, NPCElement? npcElement)
    {
        this.groupKey = groupKey;
        this.npcElement = npcElement;
        SetRows(itemList);
    }

    public void SetPosition(int questId) => ScrollTo(rows.FindIndex(quest => quest.element.questId == questId));

    protected override void Fill(QuestItemCellViewController cell, QuestInfo row, int index)
    {
        cell.contentView.cellButton.GetOrAddComponent<PressedByFocus>().obstacle =
            () => StringTable.GetStringTable(StringTable.TableData.IntegrateQuestUI2, META.FlatName(row.element));
        cell.onSelectCell = _ => SelectCell(index);
        cell.UpdateContent(groupKey, row, npcElement);
    }
}
