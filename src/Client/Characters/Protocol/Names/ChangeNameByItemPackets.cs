/// <summary>Gives the character a new name for an item.</summary>
public sealed class ChangeNameByItemRequest(long item_uid, string new_name) : RequestPacket
{
    public long item_uid = item_uid;
    public string? new_name = new_name;

    public ChangeNameByItemRequest() : this(0, "")
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_CHANGE_NAME_BY_ITEM;

    public override void Body(Codec c)
    {
        c.I64(ref item_uid);
        c.Str16(ref new_name);
    }
}

public sealed class ChangeNameByItemResponse : ChangeNameResponsePacket;
