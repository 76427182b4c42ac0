// Texts of the guild features whose IDs are missing from the TableData enum.
public static partial class StringTable
{
    public static string
        GuildRisesHint = "", GuildGiftsHint = "", GuildTraditionHint = "", GuildHallHint = "", GuildHallOfferHint = "",
        GuildMergeOpenHint = "", GuildMergeClosedHint = "", GuildLeaveHint = "", GuildEndHint = "", GuildLeadersOnly = "", GuildSkillNeedsMembers = "";

    /// <summary>Shown if the guild has too few points for a purchase.</summary>
    public static string GuildTooFewPoints = "";

    /// <summary>Shown to players on rented land when the rental ends and they are taken to town.</summary>
    public static string GuildLandEnds = "";

    /// <summary>Warning before the player leaves the guild's hall with unpublished changes to its furniture.</summary>
    public static string HallIsNotPublished = "";

    // Reasons why a player cannot be invited to the guild or offered the position of guild master.
    public static string HasGuildAlready = "", GuildOfferedAlready = "";

    /// <summary>Shown to players who want to found a guild but have just been accepted into another one.</summary>
    public static string OwnGuildAlready = "";

    /// <summary>Suggested names for a new guild, separated by commas. Each has at most ten letters.</summary>
    public static string OfferedGuildNames = "";

    /// <summary>Invitation to a guild, with the guild's name and the message.</summary>
    public static string AskedForGuild = "";
}
