namespace GELM.Quest;

/// <summary>How far the own character is with a quest.</summary>
public sealed class QuestInfo
{
    public required QuestElement element { get; init; }
    public AcceptStatus acceptStatus { get; init; }

    /// <summary>All is done but to tell of it.</summary>
    public bool isWaitReport { get; init; }

    // In the order of the quest's targets.
    public int[] defeatProgresses { get; init; } = [];
    public int[] collectProgresses { get; init; } = [];
    public bool[] achieveProgresses { get; init; } = [];
}
