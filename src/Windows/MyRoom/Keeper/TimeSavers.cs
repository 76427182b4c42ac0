using System.Collections;
using static StringTable;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Things that make a craft or a plot ready sooner. Missing ones can be bought on the spot.</summary>
static class TimeSavers
{
    /// <summary>Calls back with the piles that hold so many, or with none when the player does not want to buy.</summary>
    public static IEnumerator Get(Action<Bag[]> dst, ItemElement item, int count, Action<ProductData, int>? onBuy = null) =>
        WebItemBuyAndReceiveControl.Create(dst, ProductSituationCodeType.furniture_create, new Dictionary<ItemElement, int> { [item] = count },
            GetStringTable(GuildRoomUI140), withGarage: true, onBuy);

    /// <summary>Says what was bought and how much of it is used, since the shop sells whole packs and keeps the rest.</summary>
    public static IWait TellBought(ItemElement item, ProductData product, int missing)
    {
        var bought = (missing + product.stack - 1) / product.stack * product.stack;
        return OkDialog.Create(null, GetStringTable(GuildRoomUI264), string.Join('\n',
            GetStringTable(GuildRoomUI265, product.name, bought, item.jpName, bought), "", GetStringTable(GuildRoomUI266),
            Line(GuildRoomUI267, bought), Line(GuildRoomUI268, missing), Line(GuildRoomUI269, bought - missing), "", GetStringTable(GuildRoomUI270, item.jpName)));

        static string Line(TableData text, int count) => $"{GetStringTable(text)} {GetStringTable(GuildRoomUI65, count)}";
    }
}
