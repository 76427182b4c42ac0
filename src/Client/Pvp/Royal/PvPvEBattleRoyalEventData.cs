using System.Globalization;
using static System.StringSplitOptions;

/// <summary>Table of the battle royale events, with their dates and times.</summary>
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

    /// <summary>Times of day at which a room for the battle opens.</summary>
    public TimeSpan[] makeRoomTimes = [];
    public int startMinPlayer;
    public Mode mode;
    public int teamNum, teamMemberNum;

    /// <summary>Lowest level at which players can take part.</summary>
    public int leastLevel;

    /// <summary>Lowest position in the guild ranking that still allows guilds to take part; 0 for no limit.</summary>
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

    // Reads the start of a time span: "18:30:00-18:35:00" gives 18:30. Texts that are not a time span give midnight.
    static TimeSpan BeginOf(string span)
    {
        if (span.Split('-', RemoveEmptyEntries) is not [var begin, _, ..] || begin.Split(':', RemoveEmptyEntries) is not [var hours, var minutes, var seconds, ..])
            return default;
        return new(int.Parse(hours, CultureInfo.InvariantCulture), int.Parse(minutes, CultureInfo.InvariantCulture), int.Parse(seconds, CultureInfo.InvariantCulture));
    }
}
