/// <summary>Ends a friendship.</summary>
public sealed class FrinedDelRequest(int target_chara_no) : RequestPacket
{
    public int target_chara_no = target_chara_no;

    public FrinedDelRequest() : this(0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_FRIEND_DEL_KBN;

    public override void Body(Codec c) => c.I32(ref target_chara_no);
}

public sealed class FriendDelRespons : ResultResponsePacket;
