using System.Collections;
using static ProductPurchaseInfo;
using static StringTable.TableData;
using static StringTable;

/// <summary>Sells missing items for coins at the moment when the player needs them, without opening the shop.</summary>
public sealed class WebItemDirectBuyControl : UIPanelControl
{
    public enum Result { Cancelled, Error, Bought }

    /// <param name="result">Outcome of the purchase.</param>
    /// <param name="datas">Products that were offered.</param>
    public readonly record struct ResultParam(Result result, ProductData[] datas);

    readonly GemData gemData = new();

    /// <summary>Products on offer, each with the number of items that the player needs.</summary>
    readonly Dictionary<ProductData, int> targetProductDatas = [];

    Action<ResultParam> resultAction = null!;
    ProductSituationCodeType situationCode;
    Dictionary<ItemElement, int> targetItemInfos = [];
    Func<Action<bool>, IEnumerator>? makeRoom;
    GELM.WebItemDirectBuyWindow? window;

    // Products that were already bought. If a purchase is refused and the player tries again, only the remaining products are paid.
    readonly HashSet<ProductData> boughtProducts = [];

    public static IEnumerator CreateByGameItem(Action<ResultParam> resultAction, ProductSituationCodeType situationCode, ItemElement targetItem, int amount) =>
        CreateByGameItem(resultAction, situationCode, new Dictionary<ItemElement, int> { [targetItem] = amount });

    /// <summary>Offers items for coins. Calls back once, when the player has bought the items or cancelled.</summary>
    /// <param name="makeRoom">Checks whether the bag has room, and may ask the player to throw items away. Called only if the items are for
    /// sale.</param>
    public static IEnumerator CreateByGameItem(Action<ResultParam> resultAction, ProductSituationCodeType situationCode, Dictionary<ItemElement, int> targetItems,
        Func<Action<bool>, IEnumerator>? makeRoom = null)
    {
        var control = new SceneObject(nameof(WebItemDirectBuyControl)).Add<WebItemDirectBuyControl>();
        control.resultAction = resultAction;
        control.situationCode = situationCode;
        control.targetItemInfos = targetItems;
        control.makeRoom = makeRoom;
        control.StartTask(control.Exec);
        yield return Until.Gone(control);
    }

    protected override void OnDestroy() => CloseWindow();

    IEnumerator Exec()
    {
        var problem = (title: StringTable.SystemUI38, message: StringTable.SystemUI1);
        yield return CommonUtilBase.WhileConnecting(Prepare(found => problem = found));
        if (targetProductDatas.Count == 0)
        {
            yield return FaildExec(problem.title, problem.message);
            yield break;
        }
        var hasRoom = makeRoom is null;
        yield return makeRoom?.Invoke(isRoom => hasRoom = isRoom);
        if (hasRoom)
            OpenWindow();
        else
            Report(Result.Cancelled);
    }

    // Requests the products on sale. If there are none, calls back with a message that explains why.
    IEnumerator Prepare(Action<(string, string)> explain)
    {
        var isClosed = false;
        var error = (string?)null;
        yield return PaidShopUtil.GetIsACShopMaintenance((closed, e) => (isClosed, error) = (closed, e));
        if (isClosed)
            explain((GetStringTable(ACShopMainUI17), GetStringTable(ACShopMainUI18)));
        if (isClosed || error is not null)
            yield break;
        var isHere = false;
        yield return UpdateGems(known => isHere = known);
        if (!isHere)
            yield break;
        List<ProductData>? products = null;
        yield return PaidShopUtil.GetProduct((found, _) => products = found, situationCode);
        foreach (var (item, amount) in targetItemInfos)
        {
            if (products?.Find(product => product.game_id == item.itemNo) is { } product)
                targetProductDatas[product] = (amount + product.stack - 1) / Math.Max(product.stack, 1);
        }
        foreach (var (product, count) in targetProductDatas)
        {
            if (count <= product.purchasesLeft)
                continue;
            var lack = string.Format(FewerInShop, product.name, count, product.purchasesLeft);
            explain((GetStringTable(ACShopItemBuyUI6), situationCode == ProductSituationCodeType.quest_open ? $"{lack}\n{DeedsBringSome}" : lack));
            targetProductDatas.Clear();
            break;
        }
    }

    IEnumerator UpdateGems(Action<bool> dst) => PaidShopUtil.GetCoinInfo((gems, given, tickets, isHere) =>
    {
        if (isHere)
        {
            gemData.gem = gems;
            gemData.freeGem = given;
            gemData.ticket = tickets;
        }
        dst(isHere);
    });

    void OpenWindow()
    {
        window = GELM.WebItemDirectBuyWindow.Create();
        window.onClickOk.Add(() => StartTask(BuyTask));
        window.onClickClose.Add(() => StartTask(CloseTask));
        window.onClickAddGem.Add(() => StartTask(AddGemTask));
        window.SetGemInfo(gemData);
        window.SetInfos(targetProductDatas, gemData);
    }

    void CloseWindow()
    {
        if (window.Exists())
            window.Object.Destroy();
        window = null;
    }

    IEnumerator CloseTask()
    {
        Report(Result.Cancelled);
        yield break;
    }

    IEnumerator FaildExec(string title, string message)
    {
        CloseWindow();
        yield return OkDialog.Create(null, title, message);
        Report(Result.Error);
    }

    void Report(Result result)
    {
        CloseWindow();
        resultAction(new(result, [.. targetProductDatas.Keys]));
        Object.Destroy();
    }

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
        var held = gemData.gem;
        foreach (var (product, count) in wanted)
        {
            var result = PurchaseResult.Fail;
            yield return CommonUtilBase.WhileConnecting(PaidShopUtil.PurchaseExec(
                (ProductPurchaseInfo answer) => result = answer.GetPurchaseResult(), product, count));
            if (result != PurchaseResult.PurchaseOk)
            {
                yield return CommonUtilBase.WhileConnecting(UpdateGems(_ => window?.SetGemInfo(gemData)));
                // If the player has fewer coins than before, the purchase was successful and only the response was lost.
                if (result is PurchaseResult.Fail or PurchaseResult.Non && gemData.gem < held)
                    result = PurchaseResult.PurchaseOk;
            }
            if (result != PurchaseResult.PurchaseOk)
            {
                yield return OkDialog.Tell(ACShopItemBuyUI6, PaidShopUtil.GetRefusal(result));
                yield break;
            }
            boughtProducts.Add(product);
            held -= count * product.price;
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
