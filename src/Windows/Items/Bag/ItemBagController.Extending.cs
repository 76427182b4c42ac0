using System.Collections;
using static DialogBase;
using static ItemElement;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

// Items that give the bag more slots, or let the player carry more weight.
public partial class ItemBagController
{
    /// <summary>
    /// Additional weight that the player can carry because of beads (gems) in runes. It does not count towards the limit for items that
    /// raise the weight.
    /// </summary>
    int weightOfRunes;

    public void UpdateBagExtendButton()
    {
        RemoveWeightButtonAction();
        RemoveFrameButtonAction();
        var courses = AccountInfo.inst.user_course_types;
        if (weightLimit + PayingCourseInfo.GetBagLimitWeightAddValue(courses) + weightOfRunes - Status.maxWeight is > 0 and var weightRoom)
            SetWeightButtonAction(() => StartTask(MaxExtend(weightRoom, NewItemSubKind.WEIGHT_LIMIT_EXPAND)));
        if (frameLimit + PayingCourseInfo.GetBagFrameAddValue(courses) - maxFrameCount is > 0 and var frameRoom)
            SetFrameButtonAction(() => StartTask(MaxExtend(frameRoom, NewItemSubKind.BAG_LIMIT_EXPAND)));
    }

    /// <summary>
    /// Uses the items that enlarge the bag, beginning with the largest gain. Leaves out items that would exceed the limit, because part of
    /// their gain would be lost.
    /// </summary>
    public IEnumerator MaxExtend(int canExtend, NewItemSubKind kind)
    {
        var isWanted = false;
        yield return YesNoDialog.Create(yes => isWanted = yes, StringTable.GetStringTable(ItemBagMenuUI24), BackgroundType.Tint);
        if (!isWanted)
            yield break;
        Bag[] items = [.. itemList.GetAllItems().Where(item => !item.locked && item.itemElement?.itemsubKind == kind).OrderByDescending(Gain)];
        if (items.Length == 0)
        {
            yield return OkDialog.Tell(ItemDetailUI46, itemList.GetAllItems().Exists(item => item.itemElement?.itemsubKind == kind) ? BagBlacksmithError5 : ItemBagMenuUI28);
            yield break;
        }
        var refusal = "";
        var room = canExtend;
        yield return CommonUtilBase.WhileConnecting(UseAll());
        if (refusal.Length > 0)
            yield return OkDialog.Create(null, StringTable.GetStringTable(ItemCheckUI1), refusal);
        else if (canExtend == room)
            yield return OkDialog.Tell(ItemDetailUI46, ItemBagMenuUI73);
        yield return ResetItemList(false);

        // After a refusal, items with a smaller gain may still be accepted.
        IEnumerator UseAll()
        {
            foreach (var item in items)
            {
                refusal = "";
                for (var used = 0; used < item.itemCount && Gain(item) <= canExtend && refusal.Length == 0; used++)
                {
                    var result = InventoryUseResponsePacket.Result.NG;
                    yield return CommonApi.InventoryUseStart(answer => result = answer, item.itemUniqueNo);
                    if (result == InventoryUseResponsePacket.Result.OK)
                        canExtend -= Gain(item);
                    else
                        refusal = ItemUseResultMessage(new InventoryUseResponsePacket { inResult = result }, item.itemElement!);
                }
            }
        }

        static int Gain(Bag item) => item.itemElement!.generalValue1;
    }
}
