/// <summary>Opens players' profiles from anywhere in the game.</summary>
public static class PlayerProfile
{
    /// <summary>
    /// Opens the profile of the character with this ID. If the player pressed a chat line, its text is the second argument; otherwise null.
    /// </summary>
    public static Action<int, string?> open { get; set; } = null!;
}
