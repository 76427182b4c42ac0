using System.Collections;
using Equip;
using static InventoryListResponsePacket;

// What the player has, read anew each time before he sells.
public sealed partial class ShopWindowManager
{
    public ConsumableEquipChecker equipChecker { get; } = new();
    public List<Bag> myItemList { get; } = [];
    public long myMoney { get; private set; }

    /// <summary>Whether things go for guild points, of which the own guild has so many.</summary>
    public bool isGuildPointGet { get; private set; }
    public long myGP { get; private set; }
    public int bagFrameMax { get; private set; }

    IEnumerator LoadPacket()
    {
        yield return NetManager.inst.ExchangePacket<ChrStatResponsePacket>(status => myMoney = status.inAccountMoney, new ChrStatRequestPacket());
        yield return CommonApi.GetInventoryItemListStart(bag =>
        {
            myItemList.Clear();
            myItemList.AddRange(bag.inBag);
            bagFrameMax = bag.inBagFrameCount;
        });
        yield return equipChecker.Initialize();
        if (isGuildPointGet)
            yield return CommonApi.GetGuildInfoStart((guild, _) => myGP = guild.deliveryPoint, 0, false);
    }
}
