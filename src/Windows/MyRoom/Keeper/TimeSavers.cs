using System.Collections;
using static StringTable;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Items that shorten the time for making furniture or growing plants. Missing ones can be bought at once.</summary>
static class TimeSavers
{
    /// <summary>
    /// Calls back with stacks that hold the needed number of pieces, or with none if the player does not want to buy the missing ones.
    /// </summary>
    public static IEnumerator Get(Action<Bag[]> dst, ItemElement item, int count, Action<ProductData, int>? onBuy = null) =>
        WebItemBuyAndReceiveControl.Create(dst, ProductSituationCodeType.furniture_create, new Dictionary<ItemElement, int> { [item] = count },
            GetStringTable(GuildRoomUI140), withGarage: true, onBuy);

    /// <summary>
    /// Tells how many pieces were bought and how many are used. The shop sells whole packs, so the player keeps the rest.
    /// </summary>
    public static IWait TellBought(ItemElement item, ProductData product, int missing)
    {
        var bought = (missing + product.stack - 1) / product.stack * product.stack;
        return OkDialog.Create(null, GetStringTable(GuildRoomUI264), string.Join('\n',
            GetStringTable(GuildRoomUI265, product.name, bought, item.jpName, bought), "", GetStringTable(GuildRoomUI266),
            Line(GuildRoomUI267, bought), Line(GuildRoomUI268, missing), Line(GuildRoomUI269, bought - missing), "", GetStringTable(GuildRoomUI270, item.jpName)));

        static string Line(TableData text, int count) => $"{GetStringTable(text)} {GetStringTable(GuildRoomUI65, count)}";
    }
}
