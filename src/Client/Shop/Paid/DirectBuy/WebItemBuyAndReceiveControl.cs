using System.Collections;
using Bag = InventoryListResponsePacket.Bag;
using static StringTable.TableData;
using static StringTable;

/// <summary>
/// Provides items that the player needs. They are taken from the bag first, then from letters of the shop. Items that are still missing can
/// be bought for coins.
/// </summary>
public sealed partial class WebItemBuyAndReceiveControl : UIPanelControl
{
    const int MostRetries = 3;

    ProductSituationCodeType situationCode;
    Dictionary<ItemElement, int> targetItemInfos = [];
    string dialogTitle = "";
    bool withGarage;
    Action<ProductData, int>? onBuy;
    Bag[] result = [];

    public static IEnumerator Create(Action<Bag[]> resultAction, ProductSituationCodeType situationCode, ItemElement targetItemElement, string dialogTitle, bool withGarage) =>
        Create(resultAction, situationCode, new Dictionary<ItemElement, int> { [targetItemElement] = 1 }, dialogTitle, withGarage);

    /// <summary>
    /// Calls back once with the stacks that contain the needed items. The result is empty if an item is missing or locked, or if the player
    /// cancels.
    /// </summary>
    /// <param name="onBuy">Called after a purchase, with the product and the number of items that were missing.</param>
    public static IEnumerator Create(Action<Bag[]> resultAction, ProductSituationCodeType situationCode,
        Dictionary<ItemElement, int> targetItemInfos, string dialogTitle, bool withGarage, Action<ProductData, int>? onBuy = null)
    {
        var control = new SceneObject("WebItemBuyAndUseControl").Add<WebItemBuyAndReceiveControl>();
        control.situationCode = situationCode;
        control.targetItemInfos = targetItemInfos;
        control.dialogTitle = dialogTitle;
        control.withGarage = withGarage;
        control.onBuy = onBuy;
        control.StartTask(control.Exec);
        yield return Until.Gone(control);
        resultAction(control.result);
    }

    IEnumerator Exec()
    {
        try
        {
            yield return CommonUtilBase.WhileConnecting(UpdateInventories());
            if (bagResponse is null)
                yield break;
            foreach (var (item, amount) in targetItemInfos)
            {
                if (MostOf(item) is { } most && amount > most.bag + most.garage)
                {
                    yield return TellTooMany(amount, most.bag, most.garage);
                    yield break;
                }
            }
            if (LockedText is { Length: > 0 } locked)
            {
                yield return OkDialog.Create(null, "", locked);
                yield break;
            }
            if (Missing().Count > 0)
            {
                var isWaiting = false;
                yield return CommonUtilBase.WhileConnecting(ReceiveMissing(() => isWaiting = true));
                if (isWaiting)
                {
                    // Items that are waiting in a letter are not sold again. Instead, the player has to make room for them.
                    var hasRoom = false;
                    yield return BagSpaceCheck(isRoom => hasRoom = isRoom, Missing());
                    if (!hasRoom)
                        yield break;
                    yield return CommonUtilBase.WhileConnecting(ReceiveMissing());
                }
            }
            if (Missing() is not { Count: > 0 } missing)
            {
                var isSure = false;
                yield return YesNoDialog.Create(isYes => isSure = isYes, dialogTitle,
                    $"{GetStringTable(SecondJobChangeUnlockUI12)}\n\n{string.Join('\n', targetItemInfos.Select(Line))}");
                if (isSure)
                    result = Held();
                yield break;
            }
            yield return Buy(missing);
        }
        finally
        {
            Object.Destroy();
        }
    }

    IEnumerator Buy(Dictionary<ItemElement, int> missing)
    {
        WebItemDirectBuyControl.ResultParam purchase = default;
        yield return WebItemDirectBuyControl.CreateByGameItem(answer => purchase = answer, situationCode, missing, dst => BagSpaceCheck(dst, missing));
        if (purchase.result != WebItemDirectBuyControl.Result.Bought)
            yield break;
        if (purchase.datas.Length > 0)
            onBuy?.Invoke(purchase.datas[0], missing.Values.Sum());
        CommonUtilBase.CreateConnectDialog();
        try
        {
            // The letter with the bought items may arrive a little later than the shop's response, so it is looked for several times.
            for (var tries = 0; tries <= MostRetries && Missing().Count > 0; tries++)
            {
                yield return new RealSeconds(GlobalResources.instance.constData.shopBoxGainReceiveDelay);
                yield return ReceiveMissing();
            }
        }
        finally
        {
            CommonUtilBase.DeleteConnectDialog();
        }
        if (Missing().Count == 0)
            result = Held();
        else
            yield return OkDialog.Tell(ACShopItemBuyUI6, ACShopItemBuyUI13);
    }

    static string Line(KeyValuePair<ItemElement, int> wanted) => wanted.Value == 1 ? wanted.Key.jpName : $"{wanted.Key.jpName} x {wanted.Value}";

    static IWait TellTooMany(int amount, int bagMost, int garageMost) => OkDialog.Create(null, "",
        $"{GetStringTable(ACShopItemBuyUI26)}\n\n{GetStringTable(ACShopItemBuyUI27)}:{amount}\n{GetStringTable(MypageUI28)}:{bagMost}\n{GetStringTable(MypageUI29)}:{garageMost}");
}
