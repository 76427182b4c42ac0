using System.Collections;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Things that make a craft or a plot ready sooner. Who has too few of them buys the rest on the spot.</summary>
static class TimeSavers
{
    public static bool IsShopOpen => MorvikSetting.Instance.GetDataOnPlatform() is not { IgnoreACShop: true };

    /// <summary>Calls back with the piles that hold so many, or with none when the player does not want to buy.</summary>
    public static IEnumerator Get(Action<Bag[]> dst, ItemElement item, int count) => WebItemBuyAndReceiveControl.Create(dst,
        ProductSituationCodeType.furniture_create, new Dictionary<ItemElement, int> { [item] = count }, StringTable.GetStringTable(GuildRoomUI140), withGarage: true);
}
