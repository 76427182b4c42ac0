// What the rows of the guild's actions say below their names.
public static partial class StringTable
{
    public static string
        GuildRisesHint = "", GuildGiftsHint = "", GuildTraditionHint = "", GuildHallHint = "", GuildHallOfferHint = "",
        GuildMergeOpenHint = "", GuildMergeClosedHint = "", GuildLeaveHint = "", GuildEndHint = "", GuildLeadersOnly = "";

    /// <summary>The guild cannot pay for what its leader wants.</summary>
    public static string GuildTooFewPoints = "";

    /// <summary>Whoever is on rented land when its last day ends is brought to town.</summary>
    public static string GuildLandEnds = "";

    /// <summary>Somebody goes away while he furnishes the hall.</summary>
    public static string HallIsNotPublished = "";

    // Why somebody is not asked.
    public static string HasGuildAlready = "", GuildOfferedAlready = "";

    /// <summary>Told to whoever founds a guild and was taken into another one meanwhile.</summary>
    public static string OwnGuildAlready = "";

    /// <summary>For which guild somebody asks, and what he says to it.</summary>
    public static string AskedForGuild = "";
}
