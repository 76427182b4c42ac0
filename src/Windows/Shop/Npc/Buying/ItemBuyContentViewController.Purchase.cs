/*
 * Carries out the purchase of the basket. OnBuyButtonTask checks the money, asks the player and
 * starts BuyTask, which sends one request per entry, loads the data again and reports. What was
 * bought before a refusal stays bought, so the report can hold both a refusal and a list of
 * purchases. The inner BuyAll hands back its outcome through the captured variables bought and
 * refusal.
 */
using System.Collections;
using System.Text;
using SystemExtension.GameNumber;
using static DialogBase;
using static ItemBuyData;
using static ServerApiResult;
using static StringTable.TableData;

public sealed partial class ItemBuyContentViewController
{
    IEnumerator OnBuyButtonTask()
    {
        // A second press during a running purchase ends here. The block below is released at each
        // yield break as well as at the end.
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        using var block = taskBlockGroup.Block(taskBlockKey);
        var basket = data.basketItemInfoList;
        if (basket.Count == 0)
            yield break;
        // Having exactly the amount is enough.
        if (data.haveMoney < data.amount)
        {
            yield return Tell(StringTable.GetStringTable(ShopMainBuyUI4), ShopBuyCountInputUI9);
            yield break;
        }
        // Stays false unless the dialog reports a yes, so no answer counts as a no.
        var isWanted = false;
        yield return YesNoDialog.Create(isYes => isWanted = isYes, StringTable.GetStringTable(StreetStallBuyConfirmUI4),
            $"{string.Join('\n', basket.Select(Line))}\n\n{StringTable.GetStringTable(BuybackShopUI6)}", BackgroundType.Tint);
        if (!isWanted)
            yield break;
        yield return BuyTask(basket);
        CanvasManager.instance.LeadTo(view.firstControl);
        // Showing the basket anew has dropped its selection. Unless a row of the goods is chosen,
        // the details would belong to nothing.
        if (!categoryRecipeViewController.isSelect && detailViewController.isDetailOn)
            detailViewController.ClearDisplay();
    }

    /// <summary>Buys entry by entry, up to the first that is refused, and tells how it went.</summary>
    IEnumerator BuyTask(List<BasketItemInfo> basketItemInfoList)
    {
        var (bought, refusal) = (new StringBuilder(), "");
        yield return CommonUtilBase.WhileConnecting(BuyAll());
        // The thanks come when basket and purse are already right behind them.
        yield return CommonUtilBase.WhileConnecting(data.InitTask());
        basketViewController.SetData(data);
        categoryRecipeViewController.UpdateOwnedCounts();
        // If the second of three entries is refused, the message is the refusal, the line of the
        // first entry and the thanks. If the first is refused, it is the refusal alone.
        var message = StringTable.GetStringTable(ShopBuyCountInputUI6);
        if (refusal.Length > 0)
            message = bought.Length > 0 ? $"{refusal}\n\n{bought}\n{message}" : refusal;
        yield return OkDialog.Create(null, StringTable.GetStringTable(ShopMainBuyUI4), message, BackgroundType.TintButton);

        IEnumerator BuyAll()
        {
            foreach (var entry in basketItemInfoList)
            {
                // Starts as a failure, so that a request without an answer is not taken for a
                // purchase.
                var result = GAMEAPIRESULT_FAIL;
                yield return CommonApi.BuyItemStart(answer => result = answer, entry.itemElement.itemNo, entry.stack);
                if (result != GAMEAPIRESULT_OK)
                {
                    refusal = RefusalOf(result);
                    break;
                }
                bought.Append(Line(entry)).Append('\n');
                UISoundManager.PlaySound(UISoundManager.SoundType.Buy);
                GameSystem.inst.questData.UpdateCollectDiff(entry.itemElement.itemNo, entry.stack);
            }
            // Runs once for the whole basket, also after a refusal, because earlier entries may
            // already have changed the bag.
            if (bought.Length > 0 && ShortCutManager.m_inst is { } bar)
                yield return bar.AllItemShortCutUpdate();
        }
    }

    static string Line(BasketItemInfo entry) => entry.itemElement.jpName.KeyCountText(entry.stack);

    /// <summary>
    /// Results without a case of their own get the general system text.
    /// </summary>
    static string RefusalOf(ServerApiResult result) => result switch
    {
        GAMEAPIRESULT_TOO_LOW_MONEY => StringTable.GetStringTable(ShopBuyCountInputUI9),
        GAMEAPIRESULT_TOO_MANY_AMOUNT => StringTable.GetStringTable(ShopBuyCountInputUI10),
        GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW or GAMEAPIRESULT_INVENTRY_WEIGHT_OVER => StringTable.GetStringTable(ShopBuyCountInputUI7),
        GAMEAPIRESULT_TOO_MANY_MONEY or GAMEAPIRESULT_TOO_LOW_AMOUNT or GAMEAPIRESULT_DB_FAIL or GAMEAPIRESULT_GM_PERMISSION_ERROR =>
            StringTable.GetStringTable(ShopBuyCountInputUI8),
        _ => StringTable.SystemUI1,
    };
}
