/*
 * Loads the owed items, lists them and hands in what the player chooses. UpdateContent starts
 * Fill, which loads the inventories and the dues and passes Deliver to the view as the callback.
 * Deliver asks for the pieces through Choose, sends them, reports the result and, on success,
 * fills the page anew. The inventories loaded by Fill are the ones that Choose searches, so they
 * are refreshed after a successful delivery.
 */
using System.Collections;
using Equip;
using SystemExtension.GameNumber;
using static PenaltyItemGetInfoResponsePacket;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Lets players hand in the items that they owe as a penalty, out of bag and storage.</summary>
public sealed class PenaltyDeliveryContentViewController : FrameContentViewControllerAbstract
{
    /// <summary>
    /// Key under which taskBlockGroup notes that a delivery is running.
    /// </summary>
    const string Delivering = "OnClickDelivery";

    readonly InventoryDataController inventories = new(InventoryType.BAG, InventoryType.GARAGE);

    public PenaltyDeliveryContentView contentView { get; private set; } = null!;

    public static PenaltyDeliveryContentViewController Create()
    {
        var page = UIUtil.CreateUI<PenaltyDeliveryContentView>(PenaltyDeliveryContentView.path);
        var controller = page.Object.Add<PenaltyDeliveryContentViewController>();
        controller.contentView = page;
        return controller;
    }

    public void UpdateContent()
    {
        // Ends an earlier Fill, so that two of them cannot write to the same list.
        StopAllTasks();
        StartTask(Fill());
    }

    IEnumerator Fill()
    {
        // Stays null if no reply arrives, whereas an empty array means that nothing is owed. The
        // message below depends on this difference.
        PenaltyItemInfo[]? dues = null;
        yield return CommonUtilBase.WhileConnecting(Fetch());
        if (dues is { Length: > 0 })
        {
            contentView.Show(dues, due => StartTask(Deliver(due)));
            yield break;
        }
        contentView.Show([], _ => { });
        yield return OkDialog.Tell(dues is null ? PenaltyDeliveryUI5 : PenaltyDeliveryUI1);
        frameWindowController.Close();

        IEnumerator Fetch()
        {
            yield return inventories.Initialize();
            yield return CommonApi.PenaltyItemGetInfo(reply => dues = Array.FindAll(reply.penalty_item_infoS ?? [], due => due.penaltyType == PenaltyType.Delivery));
        }
    }

    IEnumerator Deliver(PenaltyItemInfo due)
    {
        // A press during a running delivery is ignored, as is a due whose item is unknown.
        if (taskBlockGroup.CheckBlock(Delivering) || GlobalResources.instance.itemData.Find(due.item_no) is not { } item)
            yield break;
        // Stays empty if the player cancels or holds no suitable piece, and then nothing is sent.
        var chosen = (AmountStackInfo[])[];
        // Starts as a failure, so a missing answer is reported as one.
        var result = GAMEAPIRESULT_FAIL;
        using (taskBlockGroup.Block(Delivering))
        {
            // Larger amounts are capped at int.MaxValue first, because the cast could not hold
            // them.
            yield return Choose(given => chosen = given, item, (int)Math.Min(due.need_item_amount, int.MaxValue));
            if (chosen.Length == 0)
                yield break;
            yield return CommonUtilBase.WhileConnecting(CommonApi.PenaltyItemPay(answer => result = answer, chosen, PenaltyType.Delivery));
            if (result == GAMEAPIRESULT_OK)
                yield return SceneManager.inst.UpdatePenaltyItemInfo();
            yield return OkDialog.Tell(result == GAMEAPIRESULT_OK ? PenaltyDeliveryUI4 : PenaltyDeliveryUI5);
        }
        // UpdateContent stops the tasks of this page, this one included, so it comes last and
        // after the block is released.
        if (result == GAMEAPIRESULT_OK)
            UpdateContent();
    }

    /// <summary>Asks how many pieces to hand in. For items that do not stack, the player chooses the pieces.</summary>
    IEnumerator Choose(Action<AmountStackInfo[]> dst, ItemElement item, int most)
    {
        // Locked piles are left out, and so are those for which CheckConsumable returns true.
        var free = inventories.Search(held => held.itemNo == item.itemNo && !held.locked && !inventories.EquipChecker.CheckConsumable(held.itemUniqueNo));
        var held = free.Sum(pile => pile.itemCount);
        if (held < 1)
        {
            yield return OkDialog.Create(null, "", StringTable.GetStringTable(CommonDungeonUI3, item.fullName));
            yield break;
        }
        if (item.maxStack == 1)
        {
            // A null choice becomes an empty array, which Deliver treats as cancelled.
            yield return TargetItemMultiCountSelectController.Create(
                chosen => dst([.. (chosen ?? []).Select(pair => new AmountStackInfo(pair.Key.itemUniqueNo, pair.Value))]), [.. free],
                StringTable.GetStringTable(QuestTargetItemDetailUI1), most);
            yield break;
        }
        // Stays 0 when the dialog is cancelled, so the division below yields nothing.
        var count = 0;
        var dialog = CountInputDialogWithItem.Create(answer => count = answer.result ? answer.inputCount : 0, Math.Min(held, most), 1, 1, "",
            $"{StringTable.GetStringTable(PenaltyDeliveryUI2)}\n{StringTable.GetStringTable(PenaltyDeliveryUI6)}: {held.DigitText()}");
        // At least one piece is held here, so the first pile exists.
        dialog.itemCell.SetInfo(new(free[0], null, 0, isCloneItem: false));
        yield return dialog;
        dst([.. Choose(free, count)]);
    }

    /// <summary>
    /// Divides a number of pieces among several stacks, one after the other. A message cannot take more than 32,767 pieces from one stack.
    /// </summary>
    static IEnumerable<AmountStackInfo> Choose(IEnumerable<Bag> piles, int count)
    {
        foreach (var pile in piles)
        {
            // With piles of 40,000 and 10,000 and a count of 35,000, the first gives 32,767 and
            // the second the remaining 2,233. Once the count is 0, further piles give 0 and are
            // skipped.
            var part = Math.Min(Math.Min(pile.itemCount, count), short.MaxValue);
            if (part > 0)
                yield return new(pile.itemUniqueNo, part);
            count -= part;
        }
    }
}
