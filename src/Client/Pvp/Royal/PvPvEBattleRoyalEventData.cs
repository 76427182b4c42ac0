using System.Globalization;
using static System.StringSplitOptions;

/// <summary>When players can fight all against all, until one is left.</summary>
public sealed class PvPvEBattleRoyalEventData : DataAbstract<PvPvEBattleRoyalEventElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    public PvPvEBattleRoyalEventElement? Find(int eventId) => FindInternal(row => row.eventId == eventId);
    public PvPvEBattleRoyalEventElement? FindInSession(DateTime serverTime) => FindInternal(row => row.IsOn(serverTime));
    public PvPvEBattleRoyalEventElement[] FindInSessions(DateTime serverTime) => [.. FindAllInternal(row => row.IsOn(serverTime))];
}

public sealed class PvPvEBattleRoyalEventElement : ITableRecord
{
    public enum Mode { None, Solo, Guild, PvPvE }

    public int eventId;
    public DateTime startDate, endDate;
    public int fieldNo;
    public int limitTimeMin, waitTimeMin;

    /// <summary>At these times of the day a room opens.</summary>
    public TimeSpan[] makeRoomTimes = [];
    public int startMinPlayer;
    public Mode mode;
    public int teamNum, teamMemberNum;

    /// <summary>From this level on one is let in.</summary>
    public int leastLevel;

    /// <summary>The last place in the ranking of guilds that is let in; 0 for all.</summary>
    public int rankingLimit;

    public bool isEnableRankingLimit => rankingLimit > 0;

    public bool IsOn(DateTime time) => startDate <= time && time < endDate;

    public void Fields(RecordCodec c)
    {
        c.I32(ref eventId);
        startDate = DateTime.Parse(c.Str8(nameof(startDate)), CultureInfo.InvariantCulture);
        endDate = DateTime.Parse(c.Str8(nameof(endDate)), CultureInfo.InvariantCulture);
        c.I32(ref fieldNo, "Fields");
        c.I32(ref limitTimeMin);
        c.I32(ref waitTimeMin);
        makeRoomTimes = [.. c.Str16(nameof(makeRoomTimes)).Split(',', RemoveEmptyEntries).Select(BeginOf)];
        c.SkipStr16();
        c.I32(ref startMinPlayer);
        c.I32(ref mode);
        c.I32(ref teamNum);
        c.I32(ref teamMemberNum);
        c.I32(ref leastLevel);
        if (c.More)
            c.I32(ref rankingLimit);
    }

    // "18:30:00-18:35:00" begins at half past six; what names no span begins with the day.
    static TimeSpan BeginOf(string span)
    {
        if (span.Split('-', RemoveEmptyEntries) is not [var begin, _, ..] || begin.Split(':', RemoveEmptyEntries) is not [var hours, var minutes, var seconds, ..])
            return default;
        return new(int.Parse(hours, CultureInfo.InvariantCulture), int.Parse(minutes, CultureInfo.InvariantCulture), int.Parse(seconds, CultureInfo.InvariantCulture));
    }
}
