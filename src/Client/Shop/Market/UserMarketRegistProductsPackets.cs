/// <summary>Offers items to other players.</summary>
public sealed class UserMarketRegistProductsRequest : RequestPacket
{
    public long itemUid;
    public int amount;
    public long price;

    /// <summary>Only who knows it can buy them; empty for everybody.</summary>
    public string? password;

    /// <summary>The ticket that puts them first.</summary>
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
