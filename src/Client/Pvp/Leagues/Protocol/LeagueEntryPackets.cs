/*
 * Carries the search for a league opponent: preparing the data, entering under a rule, asking
 * about the wait, cancelling, and listing entries. Requests without arguments derive from a base
 * for empty ones. Entering and asking about the wait share one response layout, so a caller can
 * handle both alike.
 */
using static LeagueUtilBase;
public sealed class LeagueDataInitRequest : EmptyRequestPacket;

public sealed class LeagueDataInitResponse : ResultResponsePacket;

public sealed class LeagueEntryRequest(EntryRule entryRule) : RequestPacket
{
    public EntryRule entryRule = entryRule;

    public override void Body(Codec c) => c.I32(ref entryRule);
}

/// <summary>Response to a request to enter the league. Contains the expected seconds until an opponent is found.</summary>
public abstract class LeagueWaitResponse : ResponsePacket
{
    public ServerApiResult result;
    public int waitDuration_sec;

    /// <summary>
    /// Both numbers are transferred whatever the result is. Sealing keeps the two derived responses
    /// on the same layout.
    /// </summary>
    public sealed override void Body(Codec c)
    {
        c.I32(ref result);
        c.I32(ref waitDuration_sec);
    }
}

public sealed class LeagueEntryResponse : LeagueWaitResponse;

public sealed class LeagueMatchingInfoRequest : EmptyRequestPacket;

public sealed class LeagueMatchingInfoResponse : LeagueWaitResponse;

public sealed class LeagueEntryCancelRequest : EmptyRequestPacket;

public sealed class LeagueEntryCancelResponse : ResultResponsePacket;

public sealed class LeagueListEntryRequest : EmptyRequestPacket;

public sealed class LeagueListEntryResponse : ResponsePacket
{
    /// <summary>
    /// Starts empty but may be null, so readers have to allow for that.
    /// </summary>
    public LeagueEntryInfo[]? infoS = [];

    public override void Body(Codec c) => c.List16(ref infoS, (c, ref info) =>
    {
        // The enums travel as 32-bit numbers, so reordering EntryRule or LeagueRank would change
        // the meaning of messages.
        c.I32(ref info.entry_rule);
        c.I32(ref info.rank);
        c.I32(ref info.cur_join_num);
        c.I32(ref info.max_join_num);
    });
}

public struct LeagueEntryInfo
{
    public EntryRule entry_rule;
    public LeagueUtil.LeagueRank rank;
    public int cur_join_num, max_join_num;
}
