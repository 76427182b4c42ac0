/// <summary>Time for which a new member of a guild or alliance has to wait before entering its forts.</summary>
/// <param name="isOfAlliance">Whether the guild is new in its alliance, rather than the player in the guild.</param>
/// <param name="rest">Remaining time.</param>
public readonly record struct FortWait(bool isOfAlliance, TimeSpan rest)
{
    /// <summary>Remaining wait after the later of the two dates of joining; null once the player may enter.</summary>
    public static FortWait? Of(DateTime allianceJoined, DateTime guildJoined, DateTime now, int days)
    {
        var span = TimeSpan.FromDays(days);
        var ofAlliance = now - allianceJoined;
        var ofGuild = now - guildJoined;
        if (ofAlliance <= ofGuild && ofAlliance < span)
            return new(true, span - ofAlliance);
        return ofGuild < span ? new(false, span - ofGuild) : null;
    }
}
