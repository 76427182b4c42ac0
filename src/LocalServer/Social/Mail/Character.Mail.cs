namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Whether the town has written to it.</summary>
    public bool IsWelcomed;
}
