/// <summary>Requests the folder of a player's profile picture on the picture server.</summary>
public sealed class CharacterProfileCdnPathRequest(int character_no) : RequestPacket
{
    public int character_no = character_no;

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
