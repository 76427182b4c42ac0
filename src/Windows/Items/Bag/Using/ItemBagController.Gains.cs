/*
 * Lets the player choose how many money or level items to use, with a preview that follows the
 * number. Both commands read the current value and work out how many pieces still have an effect,
 * then UseForGain shows the dialog and passes the chosen count to ItemMultiUseTask.
 */
using System.Collections;
using SystemExtension.GameNumber;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

// Items that give money or levels. The player chooses how many to use, and sees the result beforehand.
public partial class ItemBagController
{
    public IEnumerator AddMoneyCommand(Bag targetItem)
    {
        var money = Status.money;
        // At least 1, because the next line divides by it. With 250 left to the maximum and a gain
        // of 100, two pieces can be chosen.
        var gain = Math.Max(targetItem.itemElement!.generalValue1, 1);
        return UseForGain(targetItem, (CommonUtil.GetMaxMoney() - money) / gain, count =>
            StringTable.GetStringTable(ItemBagMenuUI68, money.DigitText(), (money + (long)gain * count).DigitText()));
    }

    public IEnumerator ForceLevelUpCommand(Bag targetItem)
    {
        var level = Status.level;
        // Highest level the item can reach. At level 47 with a limit of 50, up to three pieces can
        // be chosen, and 50 appears in yellow.
        var limit = targetItem.itemElement!.generalValue1;
        return UseForGain(targetItem, limit - level, count =>
            StringTable.GetStringTable(ItemBagMenuUI64, level, $"<color={(level + count < limit ? "white" : "yellow")}>{level + count}</color>"));
    }

    IEnumerator UseForGain(Bag item, long room, Func<int, string> textFor)
    {
        const string key = "ForceLevelUp";
        if (taskBlockGroup.CheckBlock(key))
            yield break;
        using var block = taskBlockGroup.Block(key);
        var count = 0;
        var dialog = CountInputDialog.Create(answer => count = answer.result ? answer.inputCount : 0, (int)Math.Min(room, item.itemCount), 1, 1, "", "");
        dialog.countInput.onValueChangedEvent.Add(Show);
        // Fills in the text for the initial number, as the event reports only later changes.
        Show(dialog.countInput.nowCount);
        yield return dialog;
        if (count > 0)
            yield return ItemMultiUseTask(item, count);

        void Show(int chosen) => dialog.messageText.Value = textFor(chosen);
    }
}
