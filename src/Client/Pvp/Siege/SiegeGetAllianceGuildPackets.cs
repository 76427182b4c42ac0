/// <summary>
/// Fetches an alliance's guilds by its number; the reply holds numbers and names first, then the
/// joining times.
/// </summary>
public sealed class SiegeGetAllianceGuildRequest(int alli_no) : RequestPacket
{
    public int alli_no = alli_no;

    public override void Body(Codec c) => c.I32(ref alli_no);
}

/// <summary>Guilds in an alliance.</summary>
public sealed class SiegeGetAllianceGuildResponse : ResponsePacket
{
    public AllianceData[]? infoS = [];

    public override void Body(Codec c)
    {
        c.List8(ref infoS, (c, ref guild) =>
        {
            c.I32(ref guild.guild_no);
            c.Str8(ref guild.guild_name);
        });
        c.Each(infoS, (c, ref guild) => c.I64(ref guild.join_time));
        // Without this optional tail, join_second stays 0 and dates are exact only to 1000
        // seconds.
        if (c.More())
            c.Each(infoS, (c, ref guild) => c.I16(ref guild.join_second));
    }
}
