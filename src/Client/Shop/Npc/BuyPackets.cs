/// <summary>Buys an item from any shop near the player that sells it.</summary>
public sealed class BuyRequestPacket(int itemNo, int amount) : RequestPacket
{
    public int item_no = itemNo, amount = amount;

    public override void Body(Codec c)
    {
        c.I32(ref item_no);
        c.I32(ref amount);
    }
}

public sealed class BuyResponsePacket : ResultResponsePacket;
