namespace LocalServer;

/// <summary>
/// Events that only the server knows about. Achievements of the kind <see cref="AchieveType.SystemFlag"/> refer to them by ID.
/// </summary>
public enum DeedFlag
{
    /// <summary>A daily quest or daily achievement was completed.</summary>
    DailyQuest = 2801,

    /// <summary>A battle against players or a skill battle has ended, with any result.</summary>
    Fight = 2803,

    /// <summary>A battle against players has ended, with any result.</summary>
    Contest = 2812,

    /// <summary>A guild received an item.</summary>
    GuildGift = 2813,
}
