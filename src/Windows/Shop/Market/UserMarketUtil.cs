using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Texts, colours and item data for offers on the market.</summary>
public static class UserMarketUtil
{
    public static string Coins(long amount) => StringTable.GetStringTable(StringTable.TableData.StreetStallSelectUI18, $"{amount:#,0}");

    public static string GetAmountColor(long price) => price switch
    {
        >= 500 => "FFFF00",
        >= 300 => "FFA500",
        >= 100 => "4CCCFF",
        >= 50 => "00FF00",
        _ => "FFFFFF",
    };

    public static void SetupItemCellDispData(ItemCellDispData dispData, AuctionDisplayInfo productsInfo)
    {
        var each = productsInfo.totalItemCount > 1 ? StringTable.GetStringTable(StringTable.TableData.StreetStallSelectUI22, productsInfo.priceEach) : "";
        dispData.overrideAmountText = $"<color=#{GetAmountColor(productsInfo.price)}>{Coins(productsInfo.price)}{each}</color>";
    }

    /// <summary>Data of an offered item in the form used for items in a bag.</summary>
    public static Bag CreateFakeItemPacket(AuctionDisplayInfo offer) => new()
    {
        itemUniqueNo = offer.itemUid, itemNo = offer.itemNo, userMarketNo = offer.productsNo,
        itemCount = offer.currentItemCount, upgrade_count = offer.buildCount, getDate = offer.getDate,
        arousal_count = offer.arousalCount > 0 ? (byte)offer.arousalCount : null, monster_type = offer.monsterType, additional_status_array = offer.additionalStatus,
    };

    /// <summary>
    /// Returns the data of an offered item in the form used for items in a bag, including upgrades and other changes, which are loaded from
    /// the server.
    /// </summary>
    public static IEnumerator CreateFakeItemPacketTask(Action<Bag> callBack, AuctionDisplayInfo offer)
    {
        var item = CreateFakeItemPacket(offer);
        var uid = offer.itemUid;
        var no = offer.productsNo;
        if (offer.itemElement is { isWeapon: true })
            yield return CommonUtil.GetWeaponUniqueInfoInAuction(uid, no, (_, reply) => reply.CopyInfo(ref item));
        else if (offer.itemElement is { isArmor: true })
            yield return CommonUtil.GetClothUniqueInfoInAuction(uid, no, (_, reply) => reply.CopyInfo(ref item));
        else if (offer.itemElement is { isSlotAttachItem: true })
            yield return CommonUtil.GetCustomizedUniqueInfoInAuction(uid, no, (_, reply) => reply.CopyInfo(ref item));
        callBack(item);
    }
}
