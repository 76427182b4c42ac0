/*
 * Takes a purchase from the balance check through confirmation, the server request and the result
 * message to the refreshed windows. BuyItemTask does this for products, and
 * AddGemTaskWithConfirmDialog steps in when coins are missing, for prize draws as well. AddGemTask
 * then opens the web page that sells coins and reloads the balance. The tasks share isBusy, which
 * blocks further clicks and stays set when the shop could not reload its coins.
 */
using System.Collections;
using static ProductPurchaseInfo;
using static StringTable;
using static StringTable.TableData;

namespace PaidShop;

// Buying products for coins, and coins for money.
public partial class PaidShopManager
{
    IEnumerator BuyItemTask(ProductData data, int num)
    {
        var price = data.price * num;
        if (!PaidShopUtil.IsEnoughGem(data.coin_expense_type, price, gemData))
        {
            yield return AddGemTaskWithConfirmDialog(data.coin_expense_type, price);
            yield break;
        }
        isBusy = true;
        var item = GlobalResources.instance.itemData.Find(data.game_id);
        // Packs and items missing from the item data use the product's own name.
        var name = item is null || data.product_type == PaidShopUtil.PACK_ITEM_TYPE_CODE ? data.name : item.fullName;
        // The list of known gestures is requested first, because the question below warns if the
        // player already knows this one.
        if (item is { isEmotion: true })
            yield return CommonUtilBase.WhileConnecting(CommonApi.AccountEmotionListRequestPacket(GameSystem.inst.emoReleaseDatas.SetReleaseList));
        var isSure = false;
        yield return YesNoDialog.Create(yes => isSure = yes, GetStringTable(GachaSelectWindowUI6),
            $"{name}\n{GetStringTable(GachaSelectWindowUI36, "", price, GetStringTable(AvatarGachaWindowUI2), num, "")}"
                + (EmotionReleaseDatas.Knows(item) ? $"\n\n{GestureIsKnown}" : "")
                + (data.purchase_number > 0 && data.outfit.Length > 0 ? $"\n\n{CostumeIsBought}" : "")
                + (data.coin_expense_type == CoinExpenseType.TicketOnly ? "" : Balance(data.coin_expense_type, price)));
        if (!isSure)
        {
            isBusy = false;
            yield break;
        }
        var result = PurchaseResult.Fail;
        // Has to be read before the request, to be compared with the balance afterwards.
        var before = Purse;
        yield return CommonUtilBase.WhileConnecting(PaidShopUtil.PurchaseExec((ProductPurchaseInfo answer) => result = answer.GetPurchaseResult(), data, num));
        // A failed or missing answer does not prove that nothing was bought, so the balance is
        // loaded again. If it fell from 500 to 400, for example, the purchase counts as
        // successful. If it cannot be loaded, the failure stands.
        if (result is PurchaseResult.Fail or PurchaseResult.Non)
        {
            var isKnown = false;
            yield return CommonUtilBase.WhileConnecting(UpdateCoinInfo(isHere => isKnown = isHere));
            if (isKnown && Purse < before)
                result = PurchaseResult.PurchaseOk;
        }
        if (result == PurchaseResult.PurchaseOk)
        {
            // Counts the purchase locally, before UpdatePrice and UpdatePurchase refresh the
            // windows below.
            data.purchase_number += num;
            UISoundManager.PlaySound(UISoundManager.SoundType.Buy);
            var thanks = OkDialogWithItem.Create(null, GetStringTable(ACShopItemBuyUI6), GetStringTable(ACShopItemBuyUI13));
            // Shows the number of pieces received: 3 purchases of a stack of 10 give 30. A stack
            // of 0 counts as 1.
            thanks.SetItem(item?.iconPath ?? "", name, num * Math.Max(data.stack, 1));
            yield return thanks;
        }
        else
            yield return OkDialog.Tell(ACShopItemBuyUI6, PaidShopUtil.GetRefusal(result));
        var isOpen = false;
        yield return UpdateCoinsOrClose(isHere => isOpen = isHere);
        if (!isOpen)
            yield break;
        window!.UpdatePrice();
        detailWindow!.UpdatePurchase();
        isBusy = false;
        // The server can refuse for lack of coins even though the check at the start passed.
        // isBusy is already cleared, and the dialog's task sets it again.
        if (result == PurchaseResult.PointShortage)
            yield return AddGemTaskWithConfirmDialog(data.coin_expense_type, price);
    }

    /// <summary>
    /// Number of coins and tickets of the account. If the answer to a purchase is lost, a lower number proves that it has succeeded.
    /// </summary>
    int Purse => gemData.gem + gemData.ticket;

    /// <summary>Tells the player how many coins are missing, and offers to buy some.</summary>
    IEnumerator AddGemTaskWithConfirmDialog(CoinExpenseType type, int price)
    {
        isBusy = true;
        var rest = PaidShopUtil.GetAfterBuyGem(type, price, gemData);
        // What would remain after the purchase is negative if coins are missing, so -180 is shown
        // as 180.
        var missing = -(type == CoinExpenseType.FreeOnly ? rest.remainFreeGem : rest.remainPaidGem);
        var isWanted = false;
        // Only a message appears for products that take free coins, with no offer to buy, so
        // isWanted stays false.
        if (type == CoinExpenseType.FreeOnly)
            yield return OkDialog.Tell(PaidShopUI25, PaidShopUI30, missing);
        else
            yield return YesNoDialog.Create(yes => isWanted = yes, GetStringTable(PaidShopUI25),
                GetStringTable(type == CoinExpenseType.PaidOnly ? PaidShopUI31 : PaidShopUI26, missing));
        isBusy = false;
        if (isWanted)
            yield return AddGemTask();
    }

    IEnumerator AddGemTask()
    {
        isBusy = true;
        yield return CommonUtil.LoginWebShop(PaidShopUtil.URI_BUYCOIN_PAGE, ageVerify: true);
        var isOpen = false;
        yield return UpdateCoinsOrClose(isHere => isOpen = isHere);
        // The balance is reloaded whatever the player did on the page. If that fails, the shop
        // stays busy.
        isBusy = !isOpen;
    }

    string Balance(CoinExpenseType type, int price) =>
        $"\n\n{GetStringTable(GachaSelectWindowUI40, gemData.gem, gemData.paidGem, gemData.freeGem)}\n{PaidShopUtil.GetCoinExpenseTypeText(type, gemData.freeGem < price)}";
}
