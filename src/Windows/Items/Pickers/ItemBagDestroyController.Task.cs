using System.Collections;
using SystemExtension.GameNumber;
using static DialogBase;
using static InventoryDumpResponsePacket;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

public partial class ItemBagDestroyController
{
    /// <summary>Asks how many of an item shall go, and throws them away. Calls back with no answer when the player keeps them.</summary>
    public static IEnumerator ItemCountConfirmAndDestroyTask(Action<InventoryDumpResponsePacket?, int> resultAct, Bag item)
    {
        var (name, count, isMeant) = (item.itemElement?.jpName ?? "", 1, true);
        if (item.itemCount >= 2)
        {
            var dialog = CountInputDialogWithItem.Create(answer => (isMeant, count) = (answer.result, answer.inputCount), item.itemCount, 1, item.itemCount,
                StringTable.GetStringTable(ItemDestroyUI1), StringTable.GetStringTable(ItemDestroyUI2));
            dialog.itemCell.SetInfo(new(item, null, 0, false));
            yield return dialog;
        }
        if (isMeant)
            yield return YesNoDialog.Create(yes => isMeant = yes, StringTable.GetStringTable(ItemDestroyUI5),
                $"{StringTable.GetStringTable(ItemCheckUI10, $"「{name.KeyCountText(count)}」")}\n{StringTable.GetStringTable(ItemCheckUI11)}", BackgroundType.Tint).ForGood();
        if (isMeant && ValuableItemFinder.IsValuable(item))
            yield return YesNoDialog.Create(yes => isMeant = yes, StringTable.GetStringTable(ValuableItemConfirmationUI12),
                $"{StringTable.GetStringTable(ValuableItemConfirmationUI1)}\n\n<color=red>{StringTable.GetStringTable(ValuableItemConfirmationUI14)}</color>\n\n"
                + $"{StringTable.GetStringTable(ValuableItemConfirmationUI13)}\n\n{name} x {count}\n",
                StringTable.GetStringTable(ItemDestroyUI3), StringTable.GetStringTable(ItemDestroyUI4), BackgroundType.Tint).ForGood();
        if (!isMeant)
        {
            resultAct(null, 0);
            yield break;
        }
        InventoryDumpResponsePacket? reply = null;
        yield return ItemDestroyTask(answer => reply = answer, item, count);
        resultAct(reply, count);
    }

    static IEnumerator ItemDestroyTask(Action<InventoryDumpResponsePacket?> resultAct, Bag item, int count)
    {
        InventoryDumpResponsePacket? reply = null;
        yield return CommonUtilBase.WhileConnecting(
            NetManager.inst.ExchangePacket<InventoryDumpResponsePacket>(answer => reply = answer, new InventoryDumpRequestPacket(item.itemUniqueNo, count)));
        if (reply?.inResult == Result.OK)
            yield return OkDialog.Create(null, StringTable.GetStringTable(ItemDestroyEnterUI1),
                StringTable.GetStringTable(ItemDestroyEnterUI2, $"「{item.itemElement?.jpName} x {count}」\n"));
        else
            yield return OkDialog.Tell(ItemCheckUI4, reply?.inResult switch
            {
                Result.NG_EQUIP => ItemCheckUI16,
                Result.NG_NON => ItemCheckUI17,
                _ => ItemCheckUI15,
            });
        resultAct(reply);
    }
}
