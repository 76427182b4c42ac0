/// <summary>Offers items to other players on the market.</summary>
public sealed class UserMarketRegistProductsRequest : RequestPacket
{
    public long itemUid;
    public int amount;
    public long price;

    /// <summary>Password that buyers need; empty for an offer to everybody.</summary>
    public string? password;

    /// <summary>Unique ID of the ticket that puts the offer at the top of the list.</summary>
    public long premiumUid;
    public bool isPremiumBuyer;

    public override void Body(Codec c)
    {
        c.I64(ref itemUid);
        c.I32(ref amount);
        c.I64(ref price);
        c.Str16(ref password);
        c.I64(ref premiumUid);
        c.Bool(ref isPremiumBuyer);
    }
}

public sealed class UserMarketRegistProductsResponse : ResultResponsePacket;
