/// <summary>Exchanges one piece of an offer.</summary>
public sealed class ItemExchangeExecRequestPacket(int itemExchangeLineupId) : RequestPacket
{
    public int itemExchangeLineupId = itemExchangeLineupId;

    public ItemExchangeExecRequestPacket() : this(0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_ITEM_EXCHANGE_EXEC;

    public override void Body(Codec c) => c.I32(ref itemExchangeLineupId);
}

public sealed class ItemExchangeExecResponsePacket : ResultResponsePacket;
