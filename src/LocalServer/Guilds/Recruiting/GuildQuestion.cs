namespace LocalServer;

public enum QuestionKind
{
    /// <summary>Asks a player to join the guild.</summary>
    Join = 0,

    /// <summary>Asks a member to become its master.</summary>
    Lead = 1,

    /// <summary>Asks the master of another guild to take this one in.</summary>
    Merge = 2,
}

/// <summary>A question that a member asks for the guild. It waits for its answer, also while the other player is away.</summary>
public sealed class GuildQuestion : NumberedRecord
{
    public QuestionKind Kind;
    public long Guild;
    public int From, To;
    public string Message = "";
}
