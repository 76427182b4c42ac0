/// <summary>Asks where the pictures of a player lie.</summary>
public sealed class CharacterProfileCdnPathRequest(int character_no) : RequestPacket
{
    public int character_no = character_no;

    public CharacterProfileCdnPathRequest() : this(0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_CHARACTER_PROFILE_CDN_PATH;

    public override void Body(Codec c) => c.I32(ref character_no);
}

public sealed class CharacterProfileCdnPathRespons : ResponsePacket
{
    public ServerApiResult result;
    public int character_no;
    public string? cdn_path;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.I32(ref character_no);
        c.Str16(ref cdn_path);
    }
}
