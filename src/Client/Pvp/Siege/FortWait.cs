/// <summary>Time that a new member of a guild or an alliance must wait before entering its forts.</summary>
/// <param name="isOfAlliance">True if the guild is new in the alliance; false if the player is new in the guild.</param>
/// <param name="rest">Remaining time.</param>
public readonly record struct FortWait(bool isOfAlliance, TimeSpan rest)
{
    /// <summary>
    /// Calculates the remaining waiting time. It depends on whichever happened later: the guild joining the alliance, or the player joining
    /// the guild. Null if the player may enter.
    /// </summary>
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
