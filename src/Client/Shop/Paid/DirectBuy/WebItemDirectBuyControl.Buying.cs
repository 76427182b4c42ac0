using System.Collections;
using static ProductPurchaseInfo;
using static StringTable;
using static StringTable.TableData;

public partial class WebItemDirectBuyControl
{
    // Whoever tries again after a refusal pays only for the rest.
    readonly HashSet<ProductData> boughtProducts = [];

    IEnumerator BuyTask()
    {
        var wanted = targetProductDatas.Where(product => !boughtProducts.Contains(product.Key)).ToArray();
        var total = wanted.Sum(product => product.Value * product.Key.price);
        var totalOfPaid = wanted.Where(product => product.Key.coin_expense_type == CoinExpenseType.PaidOnly).Sum(product => product.Value * product.Key.price);
        if (gemData.gem < total || gemData.paidGem < totalOfPaid)
        {
            yield return OkDialog.Tell(ACShopItemBuyUI6, ACShopItemBuyUI7);
            yield break;
        }
        foreach (var (product, count) in wanted)
        {
            var result = PurchaseResult.Fail;
            yield return CommonUtilBase.WhileConnecting(PaidShopUtil.PurchaseExec(
                (ProductPurchaseInfo answer) => result = answer.GetPurchaseResult(), product, count));
            if (result != PurchaseResult.PurchaseOk)
            {
                yield return CommonUtilBase.WhileConnecting(UpdateGems(_ => window?.SetGemInfo(gemData)));
                yield return OkDialog.Tell(ACShopItemBuyUI6, PaidShopUtil.GetRefusal(result));
                yield break;
            }
            boughtProducts.Add(product);
        }
        UISoundManager.PlaySound(UISoundManager.SoundType.Buy);
        Report(Result.Bought);
    }

    IEnumerator AddGemTask()
    {
        yield return PaidShopUtil.OpenPageWithBilling(PaidShopUtil.URI_BUYCOIN_PAGE);
        var isHere = false;
        yield return CommonUtilBase.WhileConnecting(UpdateGems(known => isHere = known));
        if (isHere)
            window?.SetGemInfo(gemData);
        else
            yield return FaildExec(SystemUI38, SystemUI1);
    }
}
