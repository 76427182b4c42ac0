using static InventoryListResponsePacket;

/// <summary>An offer on the market, where players sell items to each other.</summary>
public struct AuctionDisplayInfo
{
    public long productsNo;
    public int ownerNo, itemNo;
    public long itemUid;
    public int totalItemCount, currentItemCount;
    public long price;
    public int buildCount;

    /// <summary>Password that buyers need; null for offers to everybody.</summary>
    public string? password;
    public bool premiumFlg, premiumBuyerFlg;
    public int createdDate, expireDate;

    /// <summary>Time at which the seller obtained the item.</summary>
    public DateTime getDate;

    /// <summary>
    /// Three values: how often the item was awakened, which raises its maximum level; the monster race against which it is strong; and its
    /// additional attributes, which not every item of its kind has.
    /// </summary>
    public int arousalCount, monsterType;
    public AdditionalStatus_New[]? additionalStatus;

    public readonly ItemElement? itemElement => GlobalResources.instance.itemData.Find(itemNo);

    /// <summary>Price of a single piece of the offered item.</summary>
    public readonly float priceEach => price / (float)Math.Max(totalItemCount, 1);

    internal void Growth(Codec c)
    {
        c.U8(ref arousalCount);
        c.I32(ref monsterType);
        AdditionalStatus_New.List(c, ref additionalStatus);
    }

    internal void Body(Codec c)
    {
        c.I64(ref productsNo);
        c.I32(ref ownerNo);
        c.I32(ref itemNo);
        c.I64(ref itemUid);
        c.I32(ref totalItemCount);
        c.I32(ref currentItemCount);
        c.I64(ref price);
        c.I32(ref buildCount);
        var hasPassword = password is not null;
        c.Bool(ref hasPassword);
        if (hasPassword)
            c.Str16(ref password);
        c.Skip(1);
        c.Bool(ref premiumFlg);
        c.Bool(ref premiumBuyerFlg);
        c.I32(ref createdDate);
        c.I32(ref expireDate);
    }
}
