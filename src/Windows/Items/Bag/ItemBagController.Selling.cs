using System.Collections;
using SystemExtension.GameNumber;
using static StringTable.TableData;

public partial class ItemBagController
{
    /// <summary>
    /// Bonus on selling prices that the player's guild gives, as a share of the price. Null until the first sale, when it is fetched.
    /// </summary>
    float? styleBonusRate;

    public IEnumerator SellCommand(long uniqueNo)
    {
        if (taskBlockGroup.CheckBlock(CommandTask))
            yield break;
        using var block = taskBlockGroup.Block(CommandTask);
        var item = itemList.GetItem(uniqueNo);
        var isFree = false;
        yield return CanBeSold(item) ? CheckFree(item, BagBlacksmithError14, ShopMainSellUI10, () => isFree = true) : OkDialog.Tell(ItemCheckUI44);
        if (!isFree)
            yield break;
        if (styleBonusRate is null)
            yield return CommonUtilBase.WhileConnecting(GuildSkillUtil.GetSellUpSkillStatus(rate => styleBonusRate = rate));
        var price = GuildSkillUtil.PriceWith(styleBonusRate ?? 0, item.itemElement!.sellPrice);
        var room = CommonUtil.GetMaxMoney() - Status.money;
        if (room < price)
        {
            yield return OkDialog.Tell(ItemBagMenuUI66);
            yield break;
        }
        var count = 0;
        var dialog = CountInputDialog.Create(answer => count = answer.inputCount, (int)Math.Min(item.itemCount, room / price), 1, 1, "", "");
        dialog.countInput.onValueChangedEvent.Add(ShowPrice);
        ShowPrice(dialog.countInput.nowCount);
        yield return dialog;
        if (count < 1)
            yield break;
        var isSold = true;
        yield return CommonUtilBase.WhileConnecting(SellAll());
        if (isSold)
            UISoundManager.PlaySound(UISoundManager.SoundType.Buy);
        // Fetches the list again after a failure, because auto-play may have used up the item.
        else
            yield return ResetItemList(false);
        yield return OkDialog.Tell(isSold ? ShopSellCountInputUI6 : ShopSellCountInputUI7);

        void ShowPrice(int chosen) => dialog.messageText.Value =
            $"{StringTable.GetStringTable(ParamName_HaveMontyMax)}: {CommonUtil.GetMaxMoney().MoneyText().MoneyPrefixed()}\n"
            + $"{StringTable.GetStringTable(ParamName_HaveMonty)}: {Status.money.MoneyText().MoneyPrefixed()}\n\n"
            + $"{item.itemElement.fullName} x{chosen}\n{StringTable.GetStringTable(ParamName_SellPrice)}: {(price * chosen).MoneyText().MoneyPrefixed()}\n\n"
            + StringTable.GetStringTable(Common_Warning_CellItem);

        IEnumerator SellAll()
        {
            var parts = itemList.GetCountItems(uniqueNo, count).ConvertAll(part => new ItemUidAndAmount { itemUid = part.itemUniqueNo, amount = part.itemCount });
            foreach (var some in parts.Chunk(Math.Max(Constants.sellItemNum, 1)))
            {
                isSold = false;
                yield return CommonApi.SelSomeItemsStart(reply => isSold = reply.result == ServerApiResult.GAMEAPIRESULT_OK, [.. some]);
                if (!isSold)
                    yield break;
                foreach (var part in some)
                    SubItem(itemList.GetItem(part.itemUid, isLeaderOnly: false), part.amount);
            }
        }
    }
}
