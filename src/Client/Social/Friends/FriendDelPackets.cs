/// <summary>
/// Asks the server to end the friendship with target_chara_no; the response declares no further
/// fields.
/// </summary>
public sealed class FrinedDelRequest(int target_chara_no) : RequestPacket
{
    public int target_chara_no = target_chara_no;

    public override void Body(Codec c) => c.I32(ref target_chara_no);
}

public sealed class FriendDelRespons : ResultResponsePacket;
