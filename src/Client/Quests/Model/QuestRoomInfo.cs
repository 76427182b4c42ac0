namespace GELM.Quest;

/// <summary>A room in which a quest is about to be played.</summary>
public readonly record struct QuestRoomInfo(QuestInfo questInfo, PvpRoomDetailInfo roomDetailInfo);
