namespace GELM.Quest;

public sealed class QuestRoomListViewController : QuestListViewControllerAbstract<QuestRoomInfo, QuestRoomCellViewController>
{
    protected override StringTable.TableData title => StringTable.TableData.IntegrateQuestCategory9;

    public void UpdateContent(List<QuestRoomInfo> roomInfoList) => SetRows(roomInfoList);

    public void SetPosition(long roomUid) => ScrollTo(rows.FindIndex(room => room.roomDetailInfo.room_uid == roomUid));

    protected override void Fill(QuestRoomCellViewController cell, QuestRoomInfo row, int index)
    {
        cell.contentView.cellButton.GetOrAddComponent<PressedByFocus>();
        cell.onSelectCell = _ => SelectCell(index);
        cell.UpdateContent(row);
    }
}
