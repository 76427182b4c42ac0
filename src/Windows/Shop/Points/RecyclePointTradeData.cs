using System.Collections;
using SystemExtension.GameNumber;

/// <summary>Current offers for recycling points, the content of the basket, and the player's points.</summary>
public sealed class RecyclePointTradeData() : BasketData(GlobalResources.instance.constData.pointTradeMaxFrameCount)
{
    public sealed record RecipeInfo(RecycleShopElement recycleShopElement, ItemElement itemElement) : Goods(itemElement, recycleShopElement.needPoint);

    /// <summary>Offers as they were when the window opened or after the last exchange. One that ends in the meantime stays in the list.</summary>
    public List<RecipeInfo> recipeInfoList { get; private set; } = Offers();

    static List<RecipeInfo> Offers() =>
    [
        .. from row in GlobalResources.instance.recycleShopData.FindAll(SceneManager.serverTimeManager.EmulationTime)
           let item = GlobalResources.instance.itemData.Find(row.itemID)
           where item is not null
           orderby row.sortPriority
           select new RecipeInfo(row, item),
    ];

    public override string PriceText(long price) => price.RpText().RpPrefixed();

    public override IEnumerator InitTask()
    {
        yield return base.InitTask();
        recipeInfoList = Offers();
        yield return CommonApi.RecyclePointGetPoint(reply => haveMoney = reply.recyclePoint);
        yield return CommonApi.AccountEmotionListRequestPacket(GameSystem.inst.emoReleaseDatas.SetReleaseList);
    }
}
