/// <summary>Requests to enter a map.</summary>
public sealed class MobfieldInRequest(bool joinParty, bool isLogin, int world_channel, int character_no, int character_room_no) : RequestPacket
{
    public bool joinParty = joinParty;
    public bool isLogin = isLogin;
    public int world_channel = world_channel;
    public int character_no = character_no;
    public int character_room_no = character_room_no;

    public override void Body(Codec c)
    {
        c.Bool(ref joinParty);
        c.Bool(ref isLogin);
        // The channel takes a single unsigned byte, unlike the two numbers after it, so only
        // values from 0 to 255 fit. MobfieldInResponse reads its channel as a signed byte instead.
        c.U8(ref world_channel);
        c.I32(ref character_no);
        c.I32(ref character_room_no);
    }
}
