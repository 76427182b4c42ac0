namespace GELM.Quest;

/// <summary>A reported quest and the server's response.</summary>
public readonly record struct ReportInfoPair(QuestElement element, QuestFinishResponse response);
