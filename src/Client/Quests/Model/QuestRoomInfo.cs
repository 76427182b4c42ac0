namespace GELM.Quest;

/// <summary>A quest's room in which the fight has not started yet.</summary>
public readonly record struct QuestRoomInfo(QuestInfo questInfo, PvpRoomDetailInfo roomDetailInfo);
