/*
 * Sells the selection for gold, or gives it to the guild for points, once the player has agreed.
 * OnSellCommandTask checks the limit, asks once, or twice if modified items are included, and runs
 * SellAll or GiveAll. Both hand accepted items to TakeOut, which removes them and books their
 * worth. The block on taskBlockKey lasts until the final dialog closes, and MoveItemTask respects
 * the same key, so the selection cannot be changed by a move meanwhile.
 */
using System.Collections;
using static DialogBase;
using static InventoryListResponsePacket;
using static StringTable.TableData;

public sealed partial class ItemSellController
{
    IEnumerator OnSellCommandTask()
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        using var block = taskBlockGroup.Block(taskBlockKey);
        // Reaching the maximum exactly is allowed: with 900 held and a maximum of 1000, a
        // selection worth 100 passes and one worth 101 does not.
        if (maxValue < amount + haveValue)
        {
            yield return OkDialog.Tell(ShopMainSellUI9, ShopSellCountInputUI7);
            yield break;
        }
        var items = rightList.GetAllItems();
        var isMeant = false;
        // Ask stores the answer in isMeant. The second question overwrites it, so a no to either
        // one ends the task.
        yield return Ask(IsForPoints ? $"{Text(ValuableItemConfirmationUI6)}\n\n{Lines(items)}"
            : $"{Text(ShopSellCountInputUI18)}\n{Text(Common_Warning_CellItem)}\n\n{Lines(items)}");
        var valuables = items.FindAll(item => ValuableItemFinder.IsModified(item) != ValuableItemFinder.ModifiedType.None);
        if (isMeant && valuables.Count > 0)
        {
            var warning = Text(IsForPoints ? ValuableItemConfirmationUI7 : ValuableItemConfirmationUI4);
            yield return Ask($"{Text(ValuableItemConfirmationUI1)}\n\n<color=#ff0000>{warning}</color>\n\n"
                + $"{Text(ShopSellCountInputUI18)}\n\n{Lines(valuables)}");
        }
        if (!isMeant)
            yield break;

        var isSold = false;
        // The callback runs only when everything was accepted, so a sale that stops halfway leaves
        // isSold false and gives the failure message.
        yield return CommonUtilBase.WhileConnecting(IsForPoints ? GiveAll(items, () => isSold = true) : SellAll(items, () => isSold = true));
        if (isSold && !IsForPoints)
            UISoundManager.PlaySound(UISoundManager.SoundType.Buy);
        SelectionLeft();
        leftList.InitialSelectionSetting(leftList.GetSelectItemUniqueNos(), isUpdateScrollValue: false);
        yield return IsForPoints ? OkDialog.Tell(GuildPointGetDetailUI4, isSold ? GuildPointGetDetailUI11 : GuildPointGetDetailUI20)
            : OkDialog.Tell(ShopSellCountInputUI5, isSold ? ShopSellCountInputUI6 : ShopSellCountInputUI7);

        YesNoDialogMultiBlock Ask(string question) =>
            YesNoDialogMultiBlock.Create(isYes => isMeant = isYes, Text(IsForPoints ? GuildPointGetDetailUI17 : ShopSellCountInputUI10), question, BackgroundType.Tint);
    }

    /// <summary>Sells some at a time, up to the first that is refused. What is sold leaves the list, whatever becomes of the rest.</summary>
    IEnumerator SellAll(List<Bag> items, Action onSold)
    {
        SelectionRight();
        var wishes = items.ConvertAll(item => new ItemUidAndAmount { itemUid = item.itemUniqueNo, amount = item.itemCount });
        // Chunk throws for a size below 1, hence the outer Math.Max. With a size of 20, 45 entries
        // go out as 20, 20 and 5.
        foreach (var some in wishes.Chunk(Math.Max(GlobalResources.instance.constData.GetValue(GameConstants.SELL_ITEM_NUM, 1), 1)))
        {
            SellSomeItemsResponsePacket? reply = null;
            yield return CommonApi.SelSomeItemsStart(answer => reply = answer, [.. some]);
            // Handled before the result is checked, so that items sold in a batch that was partly
            // refused leave the list too. Without a reply nothing is removed and the loop ends.
            foreach (var sold in reply?.successSellItems ?? [])
                TakeOut(rightList.GetItem(sold.itemUid, isLeaderOnly: false), sold.amount);
            if (reply?.result != ServerApiResult.GAMEAPIRESULT_OK)
                yield break;
        }
        onSold();
    }

    /// <summary>The guild takes all of it, or nothing.</summary>
    IEnumerator GiveAll(List<Bag> items, Action onGiven)
    {
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return CommonApi.PaymentListGuildStart(answer => result = answer,
            [.. items.Select(item => new GuildPaymentListRequest.ListInfo { uid = item.itemUniqueNo, count = item.itemCount })]);
        if (result != ServerApiResult.GAMEAPIRESULT_OK)
            yield break;
        SelectionRight();
        items.ForEach(item => TakeOut(item, item.itemCount));
        onGiven();
    }

    /// <summary>
    /// Shifts the worth of the sold units from amount to haveValue, leaving their sum unchanged.
    /// Two units worth 50 turn 300 and 1000 into 200 and 1100.
    /// </summary>
    void TakeOut(Bag item, int count)
    {
        var value = GetAmount(item) * count;
        (amount, haveValue) = (amount - value, haveValue + value);
        SubItem(item, count, isUpdateDisplay: true);
        GameSystem.inst.questData.UpdateCollectDiff(item.itemNo, -count);
        SetAmomut();
    }

    static string Lines(List<Bag> items) => string.Join('\n', CommonUtil.MargeInventoryInfoToItemElement(items));

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);
}
