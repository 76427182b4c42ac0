using System.Collections;
using SystemExtension.GameNumber;

/// <summary>What can be had for points at this moment, what lies in the basket, and the points that the player has.</summary>
public sealed class RecyclePointTradeData() : BasketData(GlobalResources.instance.constData.pointTradeMaxFrameCount)
{
    public sealed record RecipeInfo(RecycleShopElement recycleShopElement, ItemElement itemElement) : Goods(itemElement, recycleShopElement.needPoint);

    /// <summary>What goes off the table while the player looks at it stays until he leaves.</summary>
    public List<RecipeInfo> recipeInfoList { get; } =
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
        yield return CommonApi.RecyclePointGetPoint(reply => haveMoney = reply.recyclePoint);
        yield return CommonApi.AccountEmotionListRequestPacket(GameSystem.inst.emoReleaseDatas.SetReleaseList);
    }
}
