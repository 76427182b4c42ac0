/*
 * Buys back things that the player sold earlier. OnBuybackButtonTask checks the money, asks the
 * player and lets DoBuybackTask send one request per item from the right list, then shows its
 * report. UpdateTask afterwards fetches the sales and the money again and rebuilds both lists from
 * them. allSellItems and haveMoney come from Fetch, so they are only as fresh as its last run.
 */
using System.Collections;
using System.Text;
using static DialogBase;
using static InventoryListResponsePacket;
using static ServerApiResult;
using static StringTable.TableData;

public sealed partial class BuybackShopController
{
    /// <summary>Begins anew with what the server says now.</summary>
    IEnumerator UpdateTask()
    {
        yield return CommonUtilBase.WhileConnecting(Fetch());
        // The lists are emptied only after the answers are in. Every sale starts on the left
        // again, so an earlier choice on the right is lost.
        rightList.ClearAllItem();
        leftList.ClearAllItem();
        foreach (var item in allSellItems)
            leftList.AddItem(item);
        // SortAndFiltering is not told a side, so each is selected before it. The left comes last
        // and stays selected.
        foreach (var side in (ItemTradeListSide[])[itemSellContentView.right, itemSellContentView.left])
        {
            Select(side);
            SortAndFiltering(true);
        }
        // Nothing is on the right any more, so nothing is to be paid.
        amount = 0;
        UpdateBagInfo();
        MoveListAfterProcess();
    }

    IEnumerator Fetch()
    {
        // The call for the history is made first and waited for last; Fetch ends only when both
        // answers are in.
        var history = CommonApi.ListupItemSellHistoryStart(reply => allSellItems = reply.dataS);
        yield return CommonApi.GetCharaMoneyStart(reply => haveMoney = reply.inAccountMoney);
        yield return history;
    }

    IEnumerator OnBuybackButtonTask()
    {
        // Ends a second press while a buyback is still under way.
        if (taskBlockGroup.CheckBlock())
            yield break;
        using var block = taskBlockGroup.Block();
        var items = rightList.GetAllItems();
        if (items.Count == 0)
            yield break;
        if (haveMoney < amount)
        {
            yield return Tell(Text(BuybackShopUI8));
            yield break;
        }
        // Only a yes from the dialog sets this, so no answer counts as a no.
        var isMeant = false;
        yield return YesNoDialog.Create(isYes => isMeant = isYes, Text(BuybackShopUI5),
            $"{string.Join('\n', CommonUtil.MargeInventoryInfoToItemElement(items))}\n\n{Text(BuybackShopUI6)}", BackgroundType.Tint);
        if (!isMeant)
            yield break;
        // DoBuybackTask is an iterator and cannot return a text, so it writes into this builder.
        // TrimEnd later removes the blank line that follows each success.
        var report = new StringBuilder();
        yield return CommonUtilBase.WhileConnecting(DoBuybackTask(items, report));
        yield return Tell(report.ToString().TrimEnd());
        // Needed after a refusal too, because items before it may have been bought back.
        yield return UpdateTask();
    }

    /// <summary>Buys back one sale after the other, up to the first that is refused.</summary>
    IEnumerator DoBuybackTask(List<Bag> items, StringBuilder report)
    {
        foreach (var item in items)
        {
            // Skips items that are no longer among the sales. Find alone would give a default
            // value for them, and the request needs the history index of a real sale.
            if (!Array.Exists(allSellItems, sale => sale.itemUniqueNo == item.itemUniqueNo))
                continue;
            var sale = Array.Find(allSellItems, sale => sale.itemUniqueNo == item.itemUniqueNo);
            // Starts as a failure, so that a missing answer ends the loop as a refusal.
            var reply = new ItemSellHistoryBuybackResponsePacket { result = GAMEAPIRESULT_FAIL };
            yield return CommonApi.ItemSellHistoryBuyback(answer => reply = answer, sale.sellHistoryData.historyIndex, sale.itemUniqueNo, sale.itemNo);
            if (reply.result != GAMEAPIRESULT_OK)
            {
                // The lines of earlier successes stay in the report, with the refusal below them.
                report.Append(Text(RefusalOf(reply.result)));
                yield break;
            }
            // With sendGarage set, the count comes from the reply and one more line follows;
            // otherwise it is the count of the sale.
            report.Append(StringTable.GetStringTable(BuybackShopUI7, sale.itemElement!.jpName, reply.sendGarage ? reply.buyBackCount : sale.itemCount)).Append('\n');
            if (reply.sendGarage)
                report.Append(Text(BuybackShopUI17)).Append('\n');
            report.Append('\n');
            UISoundManager.PlaySound(UISoundManager.SoundType.Buy);
            GameSystem.inst.questData.UpdateCollectDiff(sale.itemNo, sale.itemCount);
            // Done per item and only for use items, before the next request is sent.
            if (sale.itemElement.isUseItem && ShortCutManager.m_inst is { } bar)
                yield return bar.AllItemShortCutUpdate();
        }
    }

    static OkDialog Tell(string message) => OkDialog.Create(null, Text(BuybackShopUI5), message, BackgroundType.TintButton);

    /// <summary>
    /// Results without a case of their own share the last text.
    /// </summary>
    static StringTable.TableData RefusalOf(ServerApiResult result) => result switch
    {
        GAMEAPIRESULT_TOO_LOW_MONEY => BuybackShopUI8,
        GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW => BuybackShopUI10,
        GAMEAPIRESULT_INVENTRY_WEIGHT_OVER => BuybackShopUI9,
        GAMEAPIRESULT_INVENTRY_STACK_TOO_MANY => BuybackShopUI11,
        _ => BuybackShopUI12,
    };
}
