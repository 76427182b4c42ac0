using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

// Requests for all details of an individual item. Callbacks run only if the response has the type expected for the item.
public partial class CommonUtil
{
    public static TaskHandle GetWeaponUniqueInfo(long UniqueNo, Action<long, ItemInfoWeaponResponsePacket> dst) =>
        AskItemInfo(UniqueNo, new ItemInfoRequestPacket(UniqueNo), dst);

    public static TaskHandle GetClothUniqueInfo(long UniqueNo, Action<long, ItemInfoClothingResponsePacket> dst) =>
        AskItemInfo(UniqueNo, new ItemInfoRequestPacket(UniqueNo), dst);

    public static TaskHandle GetCustomizedUniqueInfo(long UniqueNo, Action<long, ItemInfoCustomizedResponsePacket> dst) =>
        AskItemInfo(UniqueNo, new ItemInfoRequestPacket(UniqueNo), dst);

    /// <summary>Gets the details of a weapon that another player sells on the market. The display number is the ID of the offer.</summary>
    public static TaskHandle GetWeaponUniqueInfoInAuction(long UniqueNo, long displayNo, Action<long, ItemInfoWeaponResponsePacket> dst) =>
        AskItemInfo(UniqueNo, new UserMarketItemDetailRequest(UniqueNo, displayNo), dst);

    public static TaskHandle GetClothUniqueInfoInAuction(long UniqueNo, long displayNo, Action<long, ItemInfoClothingResponsePacket> dst) =>
        AskItemInfo(UniqueNo, new UserMarketItemDetailRequest(UniqueNo, displayNo), dst);

    public static TaskHandle GetCustomizedUniqueInfoInAuction(long UniqueNo, long displayNo, Action<long, ItemInfoCustomizedResponsePacket> dst) =>
        AskItemInfo(UniqueNo, new UserMarketItemDetailRequest(UniqueNo, displayNo), dst);

    /// <summary>Gets the current state of an item in the bag from the server.</summary>
    public static IEnumerator UpdateItemInfo(Action<Bag> result, Bag item)
    {
        if (item.itemElement is { isWeapon: true })
            yield return GetWeaponUniqueInfo(item.itemUniqueNo, (_, reply) => reply.CopyInfo(ref item));
        else if (item.itemElement is { isArmor: true })
            yield return GetClothUniqueInfo(item.itemUniqueNo, (_, reply) => reply.CopyInfo(ref item));
        result(item);
    }

    static TaskHandle AskItemInfo<T>(long uid, RequestPacket request, Action<long, T> dst) where T : ItemInfoResponsePacket =>
        NetManager.inst.ExchangePacketWithTrap<ItemInfoResponsePacket>(reply =>
        {
            if (reply is T info)
                dst(uid, info);
        }, request, reply => reply.inUniqueNo == uid);
}
