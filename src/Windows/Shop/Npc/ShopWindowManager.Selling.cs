using System.Collections;
using Equip;
using static InventoryListResponsePacket;

// The player's items and money, loaded again each time before selling.
public partial class ShopWindowManager
{
    public ConsumableEquipChecker equipChecker { get; } = new();
    public List<Bag> myItemList { get; } = [];
    public long myMoney { get; private set; }

    /// <summary>Whether the player gives items to the guild for guild points, instead of selling them for gold.</summary>
    public bool isGuildPointGet { get; private set; }
    public long myGP { get; private set; }
    public int bagFrameMax { get; private set; }

    /// <summary>Opens the window in which players give items for guild points. The returned object exists until it closes.</summary>
    public static ShopWindowManager Create_GuildPoint()
    {
        var manager = Create();
        manager.npcType = NPCType.Guild;
        manager.isGuildPointGet = true;
        manager.StartTask(manager.StartSellWindow(manager.CloseAll));
        return manager;
    }

    public IEnumerator StartSellWindow(Action callBack)
    {
        yield return CommonUtilBase.WhileConnecting(LoadPacket());
        GoOnAfter(ItemSellController.Create(this), callBack);
    }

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
