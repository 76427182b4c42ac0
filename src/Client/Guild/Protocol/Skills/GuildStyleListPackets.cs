/// <summary>Asks which styles the own guild lives by, and how well it knows them.</summary>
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

/// <summary>A style by which the guild lives for some days.</summary>
public struct GuildStyleEnableInfo
{
    public int style_no;
    public DateTime rest_time;

    /// <summary>It is not renewed, and ends at its time.</summary>
    public bool isCancel;

    /// <summary>How long it still lasts, as it is sent.</summary>
    public long rest_ms;

    /// <summary>The days that are left; the last one counts until it is over.</summary>
    public readonly int RestDay
    {
        get
        {
            var rest = rest_time - Clock.LocalTime.UtcDateTime;
            return rest > TimeSpan.Zero ? Math.Max((int)rest.TotalDays, 1) : (int)rest.TotalDays;
        }
    }
}

/// <summary>How well a guild knows a style.</summary>
public struct GuildStyleStatusInfo
{
    public int style_no;
    public int exp;
}
