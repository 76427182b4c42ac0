/// <summary>Gives an item to the guild in exchange for guild points.</summary>
public sealed class GuildPaymentRequest(long item_uid, int amount, bool is_garage) : RequestPacket
{
    public long item_uid = item_uid;
    public int amount = amount;
    public bool is_garage = is_garage;

    public override void Body(Codec c)
    {
        c.Skip(4);
        c.I64(ref item_uid);
        c.I32(ref amount);
        c.Bool(ref is_garage);
    }
}

public sealed class GuildPaymentRespons : ResultResponsePacket;
