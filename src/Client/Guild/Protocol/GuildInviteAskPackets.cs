public sealed class GuildInviteAskRequest(int target_no, string? message) : RequestPacket
{
    public int target_no = target_no;
    public string? message = message;

    public override void Body(Codec c)
    {
        c.I32(ref target_no);
        c.Str16(ref message);
    }
}

public sealed class GuildInviteAskResponsePacket : ResultResponsePacket;
