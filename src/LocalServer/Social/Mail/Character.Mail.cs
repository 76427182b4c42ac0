namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Whether the character has got the town's first letter.</summary>
    public bool IsWelcomed;
}
