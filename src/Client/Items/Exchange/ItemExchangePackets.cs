/// <summary>Exchanges items for one unit of an offer in an exchange shop.</summary>
public sealed class ItemExchangeExecRequestPacket(int itemExchangeLineupId) : RequestPacket
{
    public int itemExchangeLineupId = itemExchangeLineupId;

    public override void Body(Codec c) => c.I32(ref itemExchangeLineupId);
}

public sealed class ItemExchangeExecResponsePacket : ResultResponsePacket;
