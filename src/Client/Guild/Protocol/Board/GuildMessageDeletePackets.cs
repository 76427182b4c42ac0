public sealed class GuildMessageDeleteRequest(int message_no) : RequestPacket
{
    public int message_no = message_no;

    public override void Body(Codec c) => c.I16(ref message_no);
}

public sealed class GuildMessageDeleteResponse : ResultResponsePacket;
