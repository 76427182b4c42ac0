using System.Collections;
using System.Runtime.CompilerServices;
using static InventoryListResponsePacket;
using static StringTable.TableData;

/// <summary>Lets players sell the furniture of their home that is not in use.</summary>
public sealed class MyRoomFurnitureSellController : FurnitureSellControllerBase
{
    float styleBonusRate;

    protected override long maxValue => CommonUtil.GetMaxMoney();
    protected override StringTable.TableData houseText => MyRoomUI52;

    [ModuleInitializer]
    internal static void Register() => MyRoomController.AddWindow(MyRoomUI9, navigation => Create(navigation));

    public static MyRoomFurnitureSellController Create(FrameWindowNavigation? navigation = null) => Create<MyRoomFurnitureSellController>(navigation);

    protected override IEnumerator Load()
    {
        HashSet<long> own = [];
        yield return CommonApi.ListupStoreroomStart((items, _) => own = [.. items.Select(item => item.itemUniqueNo)]);
        yield return CommonApi.GetMyRoomGarage(reply =>
            store = [.. reply.BagItems!.Where(item => own.Contains(item.itemUniqueNo) && !item.locked && item.itemElement is { isSale: not 0 })]);
        yield return CommonApi.GetCharaStatusStart(status => haveValue = status.inAccountMoney);
        yield return GuildSkillUtil.GetSellUpSkillStatus(rate => styleBonusRate = rate);
    }

    protected override void ShowPrices(ItemList list)
    {
        list.styleBonusRate = styleBonusRate;
        list.infoType = ItemCell.InfoType.sell;
    }
    protected override long GetAmount(Bag item) => GuildSkillUtil.PriceWith(styleBonusRate, item.itemElement?.sellPrice ?? 0) * item.itemCount;
    protected override TaskHandle Sell(Action<ServerApiResult> callback, Bag item) => CommonApi.SellMyRoomItem(reply => callback(reply.result), item.itemUniqueNo);
}
