namespace GELM.Quest;

/// <summary>A quest that was reported, and what came of it.</summary>
public readonly record struct ReportInfoPair(QuestElement element, QuestFinishResponse response);
