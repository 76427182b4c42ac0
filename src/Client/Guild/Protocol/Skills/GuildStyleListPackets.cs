/// <summary>Asks for the guild's active traditions, and its experience with all of them.</summary>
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

/// <summary>A tradition that the guild has chosen for some days.</summary>
public struct GuildStyleEnableInfo
{
    public int style_no;
    public DateTime rest_time;

    /// <summary>Whether the tradition ends when its time is up, and is not renewed.</summary>
    public bool isCancel;

    /// <summary>Remaining time in milliseconds, as sent by the server.</summary>
    public long rest_ms;

    /// <summary>Remaining days; the last one counts as 1 until it is over.</summary>
    public readonly int RestDay
    {
        get
        {
            var rest = rest_time - Clock.LocalTime.UtcDateTime;
            return rest > TimeSpan.Zero ? Math.Max((int)rest.TotalDays, 1) : (int)rest.TotalDays;
        }
    }
}

/// <summary>Experience of a guild with a tradition.</summary>
public struct GuildStyleStatusInfo
{
    public int style_no;
    public int exp;
}
