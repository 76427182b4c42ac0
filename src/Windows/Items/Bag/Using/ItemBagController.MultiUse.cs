using System.Collections;
using static DialogBase;
using static ItemElement;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

// Uses one or several pieces of an item, and tells the result.
public partial class ItemBagController
{
    const string MultiUseKey = "ItemBagController::BoxMultiOpenTask";

    /// <summary>Asks how many pieces to use, or for a single one whether to use it.</summary>
    /// <param name="item">An item of the bag.</param>
    /// <param name="extendMultiUseItem">Whether several pieces can be used at once, although this kind of item usually does not allow
    /// it.</param>
    public IEnumerator UseCommand(Bag item, bool extendMultiUseItem)
    {
        var element = item.itemElement!;
        var count = 0;
        if (IsPlainRemedy(element))
            count = 1;
        else if (item.itemCount > 1 && (element.isMultiUseItem || extendMultiUseItem))
        {
            UIUtil.Visible(frameWindow, false);
            var dialog = CountInputDialogWithItem.Create(answer => count = answer.result ? answer.inputCount : 0, item.itemCount, 1, item.itemCount,
                StringTable.GetStringTable(ItemCheckUI1), StringTable.GetStringTable(ItemDestroyUI2));
            dialog.itemCell.SetInfo(new(item, null, 0, isCloneItem: false));
            yield return dialog;
        }
        else
        {
            var question = $"{StringTable.GetStringTable(ItemCheckUI7, element.jpName)}\n{StringTable.GetStringTable(ItemCheckUI11)}";
            if (element.isGemCoupon)
                question += $"\n\n{StringTable.GetStringTable(ItemCheckUI40)}";
            yield return YesNoDialog.Create(isMeant => count = isMeant ? 1 : 0, StringTable.GetStringTable(ItemCheckUI1), question, BackgroundType.Tint);
        }
        if (count > 0)
            yield return ItemMultiUseTask(item, count);
        UIUtil.Visible(frameWindow, true);
    }

    public IEnumerator ItemMultiUseTask(Bag targetItemInfo, int useCount)
    {
        if (taskBlockGroup.CheckBlock(MultiUseKey) || targetItemInfo.itemElement is not { } element)
            yield break;
        using var block = taskBlockGroup.Block(MultiUseKey);
        var stacks = itemList.GetPseudoStackItems(targetItemInfo.itemUniqueNo);
        using var gains = new GainCount();
        using var progress = new UseProgress(useCount, isShown: boxOpenparallelCount < useCount);
        var used = 0;
        var failure = (InventoryUseResponsePacket?)null;
        using (TaskBlockGroup.Global.Block(CommonUtilBase.skillShortCutUpdateBlockKey))
        {
            while (!progress.isStop && failure is null && stacks.Count > 0 && used < useCount)
            {
                var stack = stacks[0];
                var batch = new UseBatch();
                yield return batch.Run(element, stack, Math.Min(Math.Min(stack.itemCount, useCount - used), boxOpenparallelCount), useCount - used, dpRepairItemNos);
                // Stops if there was no answer at all, because the connection is then lost.
                if (batch is { used: 0, failure: null })
                    break;
                used += batch.used;
                failure = batch.failure;
                stacks[0] = stack with { itemCount = stack.itemCount - batch.used };
                if (stacks[0].itemCount < 1)
                    stacks.RemoveAt(0);
                progress.Show(used);
            }
        }
        RefreshBar();
        if (element.itemsubKind == NewItemSubKind.SKILL_RESET && used > 0 && ShortCutManager.m_inst is { } bar)
            yield return bar.FollowLearning();
        progress.Dispose();
        if (used > 0)
        {
            ItemWaits.Begin(element);
            if (element.cooltime > 0)
                ShortCutManager.m_inst?.ItemAllSetCoolTime(element, Clock.Now, ShortCutManager.isPvRule);
            var outcome = $"{StringTable.GetStringTable(ItemDetailUI90, element.jpName, used)}\n\n{TellOutcome(element)}{gains}".TrimEnd();
            if (IsPlainRemedy(element))
                InformTextWindow.ShowText(outcome);
            else
                yield return OkDialog.Create(null, StringTable.GetStringTable(ItemCheckUI1), outcome);
        }
        else if (failure is not null)
            yield return OkDialog.Create(null, StringTable.GetStringTable(ItemCheckUI1), ItemUseResultMessage(failure, element) + "\n");
        if (used > 0 || failure is not null)
            yield return OpensPlace(element) ? Init() : ResetItemList(false);
    }

    // Fetches new accessory slots at once, so that the next accessory goes there instead of replacing another one.
    static bool OpensPlace(ItemElement element) => element.itemsubKind is NewItemSubKind.ACCESSORY_FRAME_EXPAND
        or NewItemSubKind.AVATAR_ACCESSORY_FRAME_EXPAND or NewItemSubKind.AVATAR_ACCESSORY_FRAME_EXPAND_678;

    // Updates the skill bar before the player reads the result, because auto-play continues and may need the next stack or newly unpacked
    // items.
    static void RefreshBar()
    {
        if (ShortCutManager.m_inst is { } bar)
            bar.StartTask(bar.AllItemShortCutUpdate());
    }

    // Healing items are used without a dialog, because there is no time for that in a fight. The skill bar asks nothing either.
    static bool IsPlainRemedy(ItemElement element) => element is { itemsubKind: NewItemSubKind.RECOVERY, script.Length: 0 };

    // Text for items that bring a pet or a raid monster instead of other items.
    static string TellOutcome(ItemElement element) => element switch
    {
        { isPet: true } => string.Format(StringTable.PetCameOut, PetUtil.GetPetsElement(element.generalValue1)?.pet_name),
        { isUserRaidStart: true } => StringTable.SomethingHeard,
        _ => "",
    };
}
