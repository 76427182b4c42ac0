namespace LocalServer;

public enum QuestionKind
{
    /// <summary>Asks a player to join the guild.</summary>
    Join = 0,

    /// <summary>Asks a member to become the new master.</summary>
    Lead = 1,

    /// <summary>Asks the master of another guild whether this guild may merge into it.</summary>
    Merge = 2,
}

/// <summary>
/// A question that a member asks another player on behalf of the guild. It stays open until it is answered, even while that player is
/// offline.
/// </summary>
public sealed class GuildQuestion : NumberedRecord
{
    public QuestionKind Kind;
    public long Guild;
    public int From, To;
    public string Message = "";
}
