/// <summary>Requests entries of the guild's bulletin board, the newest first.</summary>
public sealed class GuildMessageListRequest(int limit_start, int row_count) : RequestPacket
{
    public int limit_start = limit_start;
    public int row_count = row_count;

    public override void Body(Codec c)
    {
        c.I32(ref limit_start);
        c.I32(ref row_count);
    }
}

public sealed class GuildMessageListResponse : ResponsePacket
{
    public GuildMessageElement[]? infoS = [];

    /// <summary>Whether the bulletin board has older entries.</summary>
    public bool isNext;

    public override void Body(Codec c)
    {
        c.List16(ref infoS, (c, ref entry) =>
        {
            c.I32(ref entry.charactor_no);
            c.Str8(ref entry.name);
            c.Str16(ref entry.message);
        });
        c.Each(infoS, (c, ref entry) => c.LocalUnixMs(ref entry.update_date));
        c.Each(infoS, (c, ref entry) => c.I16(ref entry.message_no));
        c.Bool(ref isNext);
    }
}

/// <summary>An entry on the guild's bulletin board.</summary>
public struct GuildMessageElement
{
    public int message_no;
    public int charactor_no;
    public string? name, message;
    public DateTime update_date;
}
