// What the rows of the guild's actions say below their names.
public static partial class StringTable
{
    public static string
        GuildRisesHint = "", GuildGiftsHint = "", GuildTraditionHint = "", GuildHallHint = "", GuildHallOfferHint = "",
        GuildMergeOpenHint = "", GuildMergeClosedHint = "", GuildLeaveHint = "", GuildEndHint = "", GuildLeadersOnly = "";

    // Why somebody is not asked.
    public static string HasGuildAlready = "", GuildOfferedAlready = "";

    /// <summary>For which guild somebody asks, and what he says to it.</summary>
    public static string AskedForGuild = "";
}
