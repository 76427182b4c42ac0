public sealed class BlackListGetRequest : EmptyRequestPacket;

/// <summary>List of the players whom the player has blocked.</summary>
public sealed class BlackListGetResponsePacket : ResponsePacket
{
    public BlackListElement[]? infoS = [];

    public override void Body(Codec c)
    {
        c.List16(ref infoS, (c, ref player) =>
        {
            c.I32(ref player.charactor_no);
            c.Str8(ref player.name);
        });
        if (c.More())
            c.Each(infoS, (c, ref player) =>
            {
                c.I16(ref player.level);
                c.U8(ref player.job_no);
            });
    }
}

public struct BlackListElement
{
    public int charactor_no;
    public string? name;
    public int job_no;
    public int level;
}
