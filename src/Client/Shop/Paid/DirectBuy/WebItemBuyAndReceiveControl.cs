using System.Collections;
using Bag = InventoryListResponsePacket.Bag;
using static StringTable.TableData;
using static StringTable;

/// <summary>
/// Makes sure that the player has some items: what he carries counts first, then what lies in the shop's letters, and the rest is
/// offered for coins.
/// </summary>
public sealed class WebItemBuyAndReceiveControl : UIPanelControl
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

    /// <summary>Calls back once, with the piles that hold what is asked for, or with none when something is missing or not to be used.</summary>
    /// <param name="onBuy">Hears what was bought, and how many pieces were missing.</param>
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
            if (Missing().Count > 0)
                yield return CommonUtilBase.WhileConnecting(ReceiveMissing());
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
        var hasRoom = false;
        yield return BagSpaceCheck(isRoom => hasRoom = isRoom, missing);
        if (!hasRoom)
            yield break;
        WebItemDirectBuyControl.ResultParam purchase = default;
        yield return WebItemDirectBuyControl.CreateByGameItem(answer => purchase = answer, situationCode, missing);
        if (purchase.result != WebItemDirectBuyControl.Result.Bought)
            yield break;
        if (purchase.datas.Length > 0)
            onBuy?.Invoke(purchase.datas[0], missing.Values.Sum());
        CommonUtilBase.CreateConnectDialog();
        try
        {
            // The letter may be a little later than the answer of the shop.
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

    // What the player has, and how the rest comes out of the shop's letters.

    InventoryListResponsePacket? bagResponse;
    Bag[] garage = [];

    /// <summary>Lets the player throw things away until so many places and so much weight are free, and tells whether they are.</summary>
    public static Func<Action<bool>, int, int, int[], IEnumerator> makeRoom { get; set; } = (dst, _, _, _) =>
    {
        dst(false);
        return Enumerable.Empty<object>().GetEnumerator();
    };

    IEnumerator UpdateInventories()
    {
        yield return CommonApi.GetInventoryItemListStart(reply => bagResponse = reply);
        if (withGarage)
            yield return CommonApi.ListupGarageStart((items, _) => garage = [.. items]);
    }

    // What is locked is not offered for anything.
    Bag[] Held() => [.. (bagResponse?.inBag ?? []).Concat(garage).Where(pile => !pile.locked && pile.itemElement is { } item && targetItemInfos.ContainsKey(item))];

    Dictionary<ItemElement, int> Missing()
    {
        var held = Held();
        return targetItemInfos.Select(wanted => (wanted.Key, Value: wanted.Value - held.Where(pile => pile.itemElement == wanted.Key).Sum(pile => pile.itemCount)))
            .Where(wanted => wanted.Value > 0).ToDictionary(wanted => wanted.Key, wanted => wanted.Value);
    }

    static (int bag, int garage)? MostOf(ItemElement item)
    {
        if (item.maxStack < 2)
            return null;
        var status = PlayerController.inst.playerStatus;
        return (item.maxStack + status.bagStackBonus, status.garageStack);
    }

    /// <summary>Takes out of the letters what is still missing.</summary>
    IEnumerator ReceiveMissing()
    {
        MailInfo[] letters = [];
        yield return CommonApi.MailLoadListStart(mails => letters = mails, MailGroup.Shop);
        var isReceived = false;
        foreach (var (item, count) in Missing())
        {
            var left = count;
            foreach (var letter in letters.Where(letter => letter.appended_item_no == item.itemNo && letter.appended_item_count > 0))
            {
                if (left < 1)
                    break;
                var amount = Math.Min(left, letter.appended_item_count);
                var result = ServerApiResult.GAMEAPIRESULT_FAIL;
                yield return CommonApi.MailGainItemStart(answer => result = answer, MailGroup.Shop, letter.mail_no, amount);
                if (result != ServerApiResult.GAMEAPIRESULT_OK)
                    break;
                left -= amount;
                isReceived = true;
            }
        }
        if (isReceived)
            yield return UpdateInventories();
    }

    IEnumerator BagSpaceCheck(Action<bool> dst, Dictionary<ItemElement, int> missing)
    {
        var bag = bagResponse!;
        var places = missing.Keys.Count(item => !Array.Exists(bag.inBag, pile => pile.itemNo == item.itemNo));
        var weight = missing.Sum(wanted => wanted.Key.weight * wanted.Value);
        var carried = bag.inBag.Sum(pile => (pile.itemElement?.weight ?? 0) * pile.itemCount);
        if (bag.inBagFrameCount >= bag.inBagItemCount + places && PlayerController.inst.playerStatus.maxWeight >= carried + weight)
        {
            dst(true);
            yield break;
        }
        yield return OkDialog.Tell(StreetStallSellCancelUI10, ReviveDialogUI16);
        yield return makeRoom(dst, places, weight, [.. missing.Keys.Select(item => item.itemNo)]);
        UIManager.MainUIVisible = false;
    }
}
