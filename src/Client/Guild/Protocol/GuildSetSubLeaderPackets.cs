public sealed class GuildSetSubLeaderRequest(int char_no, int flg) : RequestPacket
{
    public int char_no = char_no;
    public int flg = flg;

    public override void Body(Codec c)
    {
        c.I32(ref char_no);
        c.I32(ref flg);
    }
}

public sealed class GuildSetSubLeaderResponse : ResultResponsePacket;
