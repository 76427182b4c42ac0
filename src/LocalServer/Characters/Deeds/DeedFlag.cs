namespace LocalServer;

/// <summary>
/// Events that only the server knows about. Achievements of the kind <see cref="AchieveType.SystemFlag"/> refer to them by ID.
/// </summary>
public enum DeedFlag
{
    /// <summary>A daily quest or daily achievement was completed.</summary>
    DailyQuest = 2801,

    /// <summary>A fight against players or the clock has ended, with any result.</summary>
    Fight = 2803,

    /// <summary>A fight against players has ended.</summary>
    Contest = 2812,

    /// <summary>A guild received an item.</summary>
    GuildGift = 2813,
}
