/*
 * Lets players choose an item from their bag, set price and amount, and offer it. CreateItemList
 * loads the items, the free places and a ticket into registableData, and CreateCommand prepares
 * the inputs for the chosen row. Price and amount live as text in the input fields, and edits by
 * typing or by buttons end in OptimizeRegistSetting, which corrects and colours them.
 * OnRegistButtonTask reads the fields again, checks them, asks the player, sends the offer and
 * reloads the list.
 */
using System.Collections;
using SystemExtension.GameNumber;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>The window in which players offer items from their bag.</summary>
public sealed class ProductsRegistContentViewController : MarketListController
{
    /// <summary>
    /// Starts without items, ticket or free places, so that the page has valid data before the
    /// first load.
    /// </summary>
    UserMarketData.RegistableData registableData = new([], null, 0);

    public override string frameTitle => Text(StreetStallSellSelectFromUI1);

    ProductsRegistContentView contentView => (ProductsRegistContentView)currentContent!;

    /// <summary>
    /// Text that is not a number counts as 0, which OptimizeRegistSetting then raises to 1.
    /// </summary>
    long priceValue => long.TryParse(contentView.priceValueInput.Text, out var price) ? price : 0;
    long amountValue => long.TryParse(contentView.amountValueInput.Text, out var amount) ? amount : 0;

    Bag selectItemInfo => itemList.GetItem(itemList.selectingCellItemUniqueNo);

    string totalPriceRangeText => StringTable.GetStringTable(StreetStallSelectUI17, $"{userMarketData.minPrice:#,0}", $"{userMarketData.maxPrice:#,0}");

    public static ProductsRegistContentViewController Create(UserMarketData userMarketData) => Create<ProductsRegistContentViewController>(userMarketData);

    protected override IEnumerator StartWindow() => OpenPage(ProductsRegistContentView.path, () =>
    {
        var page = contentView;
        page.priceArea.Active = false;
        page.amountLabel.Value = Text(StreetStallInputUI5);
        page.priceValueInput.OnEndEdit.Add(_ => OptimizeRegistSetting());
        page.amountValueInput.OnEndEdit.Add(_ => OptimizeRegistSetting());
        page.priceLessButton.onClick.Add(() => SetPrice(RoundBelow(priceValue)));
        // A single press at the highest price jumps to the lowest. While the button is held,
        // RoundAbove goes beyond the limit and OptimizeRegistSetting brings it back, so the price
        // stops at the highest.
        page.priceMoreButton.onClick.Add(() => SetPrice(
            priceValue < userMarketData.maxPrice || page.priceMoreButton.isRepeating ? RoundAbove(priceValue) : userMarketData.minPrice));
        page.amountLessButton.onClick.Add(() => SetAmount(amountValue - 1));
        page.amountMoreButton.onClick.Add(() => SetAmount(amountValue + 1));
        // The chosen item is handed over when the task is created, so the task keeps working on
        // that item.
        page.registButton.OnClick.Add(() => StartAlone(() => OnRegistButtonTask(selectItemInfo, isPremiumRegist: false)));
        page.premiumRegistButton.OnClick.Add(() => StartAlone(() => OnRegistButtonTask(selectItemInfo, isPremiumRegist: true)));
    });

    protected override void CreateSortElement() => SetSortKinds(SortFilterUtil.SortKind.CATEGORY, SortFilterUtil.SortKind.ALPHABET_ASC);

    protected override IEnumerator CreateItemList()
    {
        yield return userMarketData.GetRegistableDataTask(found => registableData = found);
        // Hidden because the inputs belong to a row of the old list. CreateCommand shows them
        // again.
        contentView.priceArea.Active = false;
        itemList.ClearAllItem();
        AddItem([.. registableData.registableItemList]);
        // Used places come first: with 10 places of which 3 are free, the numbers are 7 and 10.
        // Without a free place the text is red.
        var places = $"{userMarketData.registableNum - registableData.spaceNum}{Text(Common_Join_Char)}{userMarketData.registableNum}";
        contentView.FrameCountText.Value = registableData.spaceNum > 0 ? places : $"<color=#FF0000>{places}</color>";
    }

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        var page = contentView;
        // Such an item needs a ticket for the normal button. The premium button works without one,
        // but appears just for players with isAnyMonthCource.
        var isForFew = item.tradeState == 2;
        page.priceArea.Active = true;
        page.noticeText.Value = isForFew ? $"<color=red>{Text(StreetStallSellTypeSelectUI12)}</color>" : "";
        page.noticeText.Object.Active = isForFew;
        page.premiumRegistButton.Object.Active = isForFew && userMarketData.isAnyMonthCource;
        // 0 means that the item has no known limit of its own, and the text then shows just the
        // general price range.
        var most = item.itemElement?.userMarketMaxPrice ?? 0;
        page.priceRangeText.Value = most > 0 ? $"{Text(StreetStallSellConfirmUI14)}:{most:#,0.##}\n{totalPriceRangeText}" : totalPriceRangeText;
        // Begins with the highest price for one piece. OptimizeRegistSetting below then turns it
        // red if it is too much for this item.
        page.ShowInput(userMarketData.maxPrice, amount: 1, isPossible: true);
        itemList.RowButton(item)?.Navigation.Right = page.priceValueInput;
        OptimizeRegistSetting();
    }

    // Prices from 100 on change in steps of 10. A pad has no other way to set a price, and would need a minute for the highest ones. For the
    // same reason, the highest price, at which offers begin, is followed by the lowest one, unless the button is held.
    static long RoundAbove(long price) => price < 100 ? price + 1 : (price / 10 + 1) * 10;
    /// <summary>
    /// Subtracting 1 before the division makes a round price fall by a full step: 120 gives 119 /
    /// 10 * 10 = 110, and 125 gives 120. From 100 down the step is 1, so 100 gives 99, just as
    /// RoundAbove turns 99 into 100.
    /// </summary>
    static long RoundBelow(long price) => price <= 100 ? price - 1 : (price - 1) / 10 * 10;

    void SetPrice(long price)
    {
        // The buttons stop at the lowest price here, because OptimizeRegistSetting lets a lower
        // price stand and marks it red. The upper limit is left to that method.
        contentView.priceValueInput.Text = $"{Math.Max(price, userMarketData.minPrice)}";
        OptimizeRegistSetting();
    }

    void SetAmount(long amount)
    {
        // Needs no check here: 0 becomes 1 again, and a number above the item count falls back to
        // the count.
        contentView.amountValueInput.Text = $"{amount}";
        OptimizeRegistSetting();
    }

    /// <summary>
    /// Keeps price and amount within their limits. A price that is too high or too low for the item is not changed but shown in red.
    /// </summary>
    void OptimizeRegistSetting()
    {
        // Math.Clamp throws if the upper limit is below the lower one, so the limit is at least 1
        // even when the item count is 0.
        var amount = (int)Math.Clamp(amountValue, 1, Math.Max(selectItemInfo.itemCount, 1));
        var price = Math.Clamp(priceValue, 1, userMarketData.maxPrice);
        // The price is for the whole amount, but the item's limit is per piece. A price of 100 for
        // 20 pieces is compared as 5. Dividing as double keeps the fraction.
        contentView.ShowInput(price, amount, price >= userMarketData.minPrice && price / (double)amount <= MostEach(selectItemInfo));
    }

    /// <summary>
    /// Without item data, the general highest price serves as the limit per piece, so it adds no
    /// further restriction.
    /// </summary>
    float MostEach(Bag item) => item.itemElement is { } element ? UserMarketRules.MostEach(element, GlobalResources.instance) : userMarketData.maxPrice;

    IEnumerator OnRegistButtonTask(Bag item, bool isPremiumRegist)
    {
        // The fields are parsed strictly here, so that unreadable text is refused instead of
        // counting as 0.
        var isPrice = long.TryParse(contentView.priceValueInput.Text, out var price);
        var isAmount = int.TryParse(contentView.amountValueInput.Text, out var amount);
        var ticket = item.tradeState == 2 && !isPremiumRegist ? registableData.premiumTicketUniqueNo ?? 0 : 0;
        // The first rule that fails gives the message. The amount is checked before the price per
        // piece, so the division never sees 0.
        var refusal = !isPrice ? StringTable.GetStringTable(StreetStallInputUI13, userMarketData.minPrice, userMarketData.maxPrice)
            : !isAmount || amount < 1 ? Text(StreetStallInputUI14)
            : price / (float)amount > MostEach(item) ? Text(StreetStallSellConfirmUI17)
            : price < userMarketData.minPrice ? Text(StreetStallSellConfirmUI15)
            : price > userMarketData.maxPrice ? Text(StreetStallSellConfirmUI16)
            : registableData.spaceNum < 1 ? Text(StreetStallInputUI15)
            : null;
        if (refusal is not null)
        {
            yield return OkDialog.Tell(Common_Confirm_Title, refusal);
            yield break;
        }
        // The normal way needs a ticket for such an item, and 0 means that none was found.
        if (item.tradeState == 2 && !isPremiumRegist && ticket == 0)
        {
            yield return OkDialog.Tell(CancelUI1, StreetStallSellTypeSelectUI12);
            yield break;
        }
        var isMeant = false;
        var premium = isPremiumRegist ? Text(StreetStallBuyConfirmUI17) + "\n" : "";
        yield return YesNoDialog.Create(yes => isMeant = yes, Text(Common_Confirm_Title),
            $"{item.itemElement?.fullName.KeyCountText(amount)}\n{Text(StreetStallSelectUI11)}：{price:#,0}\n{premium}\n"
            + $"{StringTable.GetStringTable(StreetStallSellConfirmUI3, userMarketData.buyCommission)}\n{Text(StreetStallSellConfirmUI12)}\n\n{Text(StreetStallSellConfirmUI4)}");
        if (!isMeant)
            yield break;
        // Counts as a failure unless a reply says otherwise.
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(isPremiumRegist
            ? userMarketData.PremiumRegistProducts(reply => result = reply.result, item.itemUniqueNo, amount, price)
            : userMarketData.RegistProducts(reply => result = reply.result, item.itemUniqueNo, amount, price, ticket));
        if (result == GAMEAPIRESULT_OK)
        {
            SoundManager.AddWorkSound("Sound/311_SET_DOWN");
            isUpdateShortcut = true;
            // The offered pieces leave the bag, so collection quests lose them.
            GameSystem.inst.questData.UpdateCollectDiff(item.itemNo, -amount);
        }
        yield return OkDialog.Tell(Common_Result, result == GAMEAPIRESULT_OK ? StreetStallSellConfirmUI7 : StreetStallSellConfirmUI11);
        // Reloads after a failure too, which renews the items, the free places and the ticket
        // number before another try.
        yield return ResetItemList();
    }
}
