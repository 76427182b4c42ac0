namespace LocalServer;

public enum QuestionKind
{
    /// <summary>Whether somebody comes into the guild.</summary>
    Join = 0,

    /// <summary>Whether a member becomes its master.</summary>
    Lead = 1,

    /// <summary>Whether the master of another guild takes this one in.</summary>
    Merge = 2,
}

/// <summary>What somebody asks for his guild. It waits until it is answered, also for those who are away.</summary>
public sealed class GuildQuestion : NumberedRecord
{
    public QuestionKind Kind;
    public long Guild;
    public int From, To;
    public string Message = "";
}
