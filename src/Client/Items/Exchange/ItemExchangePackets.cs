/// <summary>Exchanges items for one piece of an offer.</summary>
public sealed class ItemExchangeExecRequestPacket(int itemExchangeLineupId) : RequestPacket
{
    public int itemExchangeLineupId = itemExchangeLineupId;

    public override void Body(Codec c) => c.I32(ref itemExchangeLineupId);
}

public sealed class ItemExchangeExecResponsePacket : ResultResponsePacket;
