public sealed class GuildChangeMasterAskRequest(int char_no) : RequestPacket
{
    public int char_no = char_no;

    public override void Body(Codec c) => c.I32(ref char_no);
}

public sealed class GuildChangeMasterAskResponse : ResultResponsePacket;
