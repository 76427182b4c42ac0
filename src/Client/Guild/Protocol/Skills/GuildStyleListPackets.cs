/// <summary>
/// Requests the active guild styles (bonuses that a guild activates for some days), and the guild's experience with all styles.
/// </summary>
public sealed class GuildStyleListRequest : EmptyRequestPacket;

public sealed class GuildStyleListResponse : ResponsePacket
{
    public ServerApiResult result;
    public GuildStyleEnableInfo[]? infoS = [];
    public GuildStyleStatusInfo[]? status_infoS = [];

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.List16(ref infoS, (c, ref style) =>
        {
            c.I32(ref style.style_no);
            c.I64(ref style.rest_ms);
            c.Bool(ref style.isCancel);
        });
        c.List16(ref status_infoS, (c, ref style) =>
        {
            c.I32(ref style.style_no);
            c.I32(ref style.exp);
        });
    }

    public override void Received()
    {
        foreach (ref var style in infoS.AsSpan())
            style.rest_time = Clock.LocalTime.UtcDateTime.AddMilliseconds(style.rest_ms);
    }
}

/// <summary>A guild style that the guild has chosen for some days.</summary>
public struct GuildStyleEnableInfo
{
    public int style_no;
    public DateTime rest_time;

    /// <summary>Whether the guild style ends when its time is up, instead of being renewed.</summary>
    public bool isCancel;

    /// <summary>Remaining time of the guild style in milliseconds, as sent by the server.</summary>
    public long rest_ms;

    /// <summary>Remaining days of the guild style, rounded down; the last day counts as 1.</summary>
    public readonly int RestDay
    {
        get
        {
            var rest = rest_time - Clock.LocalTime.UtcDateTime;
            return rest > TimeSpan.Zero ? Math.Max((int)rest.TotalDays, 1) : (int)rest.TotalDays;
        }
    }
}

/// <summary>A guild's experience with a guild style.</summary>
public struct GuildStyleStatusInfo
{
    public int style_no;
    public int exp;
}
