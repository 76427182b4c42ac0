public sealed class FortInfoListRequest : EmptyRequestPacket;

/// <summary>List of all forts and their owners.</summary>
public sealed class FortInfoListResponse : ResponsePacket
{
    public SiegeFortSimpleInfo[]? infoS = [];

    public override void Body(Codec c)
    {
        c.List16(ref infoS, SiegeFortSimpleInfo.Body);
        c.Each(infoS, (c, ref fort) => c.LocalUnixMs(ref fort.owner_change_time));
        c.Each(infoS, SiegeFortSimpleInfo.RestTime);
        if (c.More())
            c.Each(infoS, (c, ref fort) => c.I8(ref fort.has_taken));
    }
}

public struct SiegeFortSimpleInfo
{
    public int fort_no;
    public int channel_no;
    public int owner_allience_no;
    public int owner_guild_no;
    public string? owner_guild_name;
    public DateTime owner_change_time;
    public bool battle_exist;
    public long battle_past_seconds;
    public TimeSpan battle_rest_time;

    /// <summary>
    /// Whether the player helped to conquer the fort: 1 for yes, -1 for no. If it is 0, the client must derive it from the dates on which
    /// the player and the guild joined.
    /// </summary>
    public int has_taken;

    internal static void Body(Codec c, ref SiegeFortSimpleInfo fort)
    {
        c.I32(ref fort.fort_no);
        c.I16(ref fort.channel_no);
        c.Bool(ref fort.battle_exist);
        c.I64(ref fort.battle_past_seconds);
        c.I32(ref fort.owner_allience_no);
        c.I32(ref fort.owner_guild_no);
        c.Str8(ref fort.owner_guild_name);
    }

    internal static void RestTime(Codec c, ref SiegeFortSimpleInfo fort)
    {
        var milliseconds = (int)fort.battle_rest_time.TotalMilliseconds;
        c.I32(ref milliseconds);
        fort.battle_rest_time = TimeSpan.FromMilliseconds(milliseconds);
    }
}
