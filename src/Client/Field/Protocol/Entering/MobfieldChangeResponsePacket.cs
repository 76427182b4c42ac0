/// <summary>Sends the character to a map that runs on another server process.</summary>
public sealed class MobfieldChangeResponsePacket : ResponsePacket
{
    public string? inIpAddress;
    public int inPortNo;
    public int mapNo;
    public int charactor_room_no;

    public override void Body(Codec c)
    {
        c.Str8(ref inIpAddress);
        c.I32(ref inPortNo);
        c.I32(ref mapNo);
        c.I32(ref charactor_room_no);
    }
}
