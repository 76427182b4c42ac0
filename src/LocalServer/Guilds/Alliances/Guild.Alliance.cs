namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>What an alliance last said to its application.</summary>
    public AllianceAnswer? AllianceAnswer;
}

/// <param name="Alliance">The guild that leads it.</param>
/// <param name="IsWelcome">Whether it took the other one in.</param>
public sealed record AllianceAnswer(string Alliance, bool IsWelcome);
