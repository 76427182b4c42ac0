/// <summary>Leads to the profile of a player from wherever somebody is pressed.</summary>
public static class PlayerProfile
{
    /// <summary>Opens the profile of a character.</summary>
    public static Action<int> open { get; set; } = null!;
}
