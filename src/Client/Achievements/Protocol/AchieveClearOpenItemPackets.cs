/// <summary>Makes an achievement by spending an item.</summary>
public sealed class AchieveClearOpenItemRequest(int achieve_no) : RequestPacket
{
    public int achieve_no = achieve_no;

    public AchieveClearOpenItemRequest() : this(0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_ACHIEVE_CLEAR_OPEN_ITEM;

    public override void Body(Codec c) => c.I32(ref achieve_no);
}

public sealed class AchieveClearOpenItemResponse : ResultResponsePacket;
