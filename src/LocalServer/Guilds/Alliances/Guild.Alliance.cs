namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>Latest answer of an alliance to the guild's application.</summary>
    public AllianceAnswer? AllianceAnswer;
}

/// <param name="Alliance">Name of the alliance's leading guild.</param>
/// <param name="IsWelcome">Whether the application was accepted.</param>
public sealed record AllianceAnswer(string Alliance, bool IsWelcome);
