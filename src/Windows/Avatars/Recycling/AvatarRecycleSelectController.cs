/*
 * Takes costumes apart in the window of its base class, which asks for confirmation and then calls
 * Recycle with the picked unique numbers. After a success, the lists are loaded and shown again
 * instead of the window being closed. The product and the number of costumes come from the
 * constant data.
 */
using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Takes unwanted costumes apart. The window stays open for further ones.</summary>
public sealed class AvatarRecycleSelectController : AvatarRecycleListController
{
    public override string frameTitle => StringTable.GetStringTable(CreateUI47);

    protected override bool isPseudo => true;
    protected override ItemElement? Product => GlobalResources.instance.itemData.Find(GlobalResources.instance.constData.recycleGainItemNo);
    protected override int NeededCount => GlobalResources.instance.constData.recycleNeedAvatarCount;

    public static AvatarRecycleSelectController Create(FrameWindowNavigation navigation) => Create<AvatarRecycleSelectController>(navigation);

    protected override bool CanBeUsed(Bag item) => AvatarRecycleUtil.CheckMaterialToAvatarRecycle(item, equipChecker);

    protected override IEnumerator Recycle(long[] uids)
    {
        // Starts as a failure, so a task that ends without an answer changes nothing here.
        var result = GAMEAPIRESULT_FAIL;
        yield return AvatarRecycleUtil.StartRecycleTask(answer => result = answer, Product!, uids);
        if (result != GAMEAPIRESULT_OK)
            yield break;
        // Is not set back, so OnCloseEvent reports true even if a later attempt fails.
        completeRecycle = true;
        // Has to finish before the display is rebuilt, or the costumes just used up would still be
        // listed.
        yield return CommonUtilBase.WhileConnecting(LoadLists());
        ReDisplay();
    }
}
