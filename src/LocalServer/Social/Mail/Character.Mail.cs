namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Whether the character has received the welcome letter.</summary>
    public bool IsWelcomed;
}
