/// <summary>Leads to the profile of a player from wherever somebody is pressed.</summary>
public static class PlayerProfile
{
    /// <summary>Opens the profile of a character; of a speaker with the line that was pressed.</summary>
    public static Action<int, string?> open { get; set; } = null!;
}
