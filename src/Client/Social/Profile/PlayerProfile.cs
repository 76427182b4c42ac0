/// <summary>Opens players' profiles from anywhere in the game.</summary>
public static class PlayerProfile
{
    /// <summary>Opens the profile of a character. The second value is the chat line that was pressed, or null.</summary>
    public static Action<int, string?> open { get; set; } = null!;
}
