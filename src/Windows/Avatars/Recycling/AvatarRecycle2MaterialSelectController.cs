using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Lets the player pick the further costumes that are used up when one is turned into another.</summary>
public sealed class AvatarRecycle2MaterialSelectController : AvatarRecycleListController
{
    AvatarRecycle2Element recipeElement = null!;
    long baseItemUID;

    public override string frameTitle => StringTable.GetStringTable(AvatarRecycle2UI8);

    protected override ItemElement? Product => GlobalResources.instance.itemData.Find(recipeElement.create_item);
    protected override int NeededCount => recipeElement.cost_amount;

    public static AvatarRecycle2MaterialSelectController Create(FrameWindowNavigation navigation) => Create<AvatarRecycle2MaterialSelectController>(navigation);

    public void SetBaseInfo(AvatarRecycle2Element recipe, long baseItemUID)
    {
        recipeElement = recipe;
        this.baseItemUID = baseItemUID;
    }

    // Locked costumes are left out, because the server would refuse to use them up.
    protected override bool CanBeUsed(Bag item) =>
        item.itemUniqueNo != baseItemUID && !item.locked && AvatarRecycleUtil.CheckMaterialToAvatarRecycle2(item, recipeElement, equipChecker);

    protected override IEnumerator Recycle(long[] uids)
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return AvatarRecycleUtil.AvatarRecycle2Task(answer => result = answer, recipeElement, baseItemUID, uids);
        if (result != GAMEAPIRESULT_OK)
            yield break;
        completeRecycle = true;
        OnClickBackButton();
    }
}
