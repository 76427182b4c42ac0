/// <summary>How long somebody who is new still has to wait before forts let him in.</summary>
/// <param name="isOfAlliance">His guild is new in its alliance, rather than he in his guild.</param>
/// <param name="rest">The time that is left.</param>
public readonly record struct FortWait(bool isOfAlliance, TimeSpan rest)
{
    /// <summary>The later one of both moments counts. None once he may go in.</summary>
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
