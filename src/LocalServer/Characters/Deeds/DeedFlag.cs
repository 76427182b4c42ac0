namespace LocalServer;

/// <summary>What only the server knows of. Deeds of the kind <see cref="AchieveType.SystemFlag"/> name it in <see cref="AchievementElement.value"/>.</summary>
public enum DeedFlag
{
    /// <summary>Something that is asked for every day was done.</summary>
    DailyQuest = 2801,

    /// <summary>A fight against people or the clock is over, however it went.</summary>
    Fight = 2803,

    /// <summary>A fight against people is over.</summary>
    Contest = 2812,

    /// <summary>A guild got a thing.</summary>
    GuildGift = 2813,
}
