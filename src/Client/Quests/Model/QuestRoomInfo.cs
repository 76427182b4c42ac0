namespace GELM.Quest;

/// <summary>A room for a quest that has not begun yet.</summary>
public readonly record struct QuestRoomInfo(QuestInfo questInfo, PvpRoomDetailInfo roomDetailInfo);
