/*
 * Supplies the shared selling window with the guild's stored furniture, its prices in guild points
 * and the request that sells a piece. Load fetches the stored pieces and then the guild's points,
 * and the base class works with the resulting store and haveValue.
 */
using System.Collections;
using static InventoryListResponsePacket;
using static StringTable.TableData;

/// <summary>Sells furniture of the guild that is not placed in its hall, for guild points.</summary>
public sealed class GuildRoomFurnitureSellController : FurnitureSellControllerBase
{
    protected override long maxValue => GlobalResources.instance.constData.guildPointMax;
    protected override bool isForPoints => true;
    protected override StringTable.TableData houseText => GuildRoomUI19;

    public static GuildRoomFurnitureSellController Create(FrameWindowNavigation? navigation = null) => Create<GuildRoomFurnitureSellController>(navigation);

    protected override IEnumerator Load()
    {
        // Keeps pieces that are marked for sale and bring at least one point.
        yield return CommonApi.GuildRoomHouseGarageGet(reply => store = [.. reply.dataS!.Where(item => GetAmount(item) > 0 && item.itemElement is { isSale: not 0 })]);
        yield return CommonApi.GetGuildInfoStart((info, _) => haveValue = info.deliveryPoint, guild_no: 0, include_member: false);
    }

    protected override void ShowPrices(ItemList list) => list.infoType = ItemCell.InfoType.gpSell;
    /// <summary>
    /// Points for the whole stack: a sale_gp of 30 and 2 pieces give 60. Furniture without a row
    /// gives 0, so Load leaves it out.
    /// </summary>
    protected override long GetAmount(Bag item) => (GlobalResources.instance.furnitureData.Find(item.itemNo)?.sale_gp ?? 0) * item.itemCount;
    protected override TaskHandle Sell(Action<ServerApiResult> callback, Bag item) => CommonApi.GuildRoomFirnitureSel(callback, item.itemUniqueNo);
}
