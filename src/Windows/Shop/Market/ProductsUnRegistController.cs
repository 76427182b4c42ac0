/*
 * Shows the player's own offers and withdraws the chosen one. The base class loads and displays
 * them, while this class supplies the offers, a sort menu of its own and the action of the button.
 * The menu stores its choice in sorting, which OrderOf reads when the list is sorted. Withdrawing
 * can end with the item coming back or, if it has just been sold, with coins, and
 * OnSubmitButtonTask treats the two differently.
 */
using System.Collections;
using SystemExtension.GameNumber;
using static ServerApiResult;
using static SortFilterUtil;
using static StringTable.TableData;

/// <summary>The window in which players see their own offers and can withdraw them.</summary>
public sealed class ProductsUnRegistController : ProductsListController
{
    /// <summary>
    /// The menu is built from this array in the same order, so the index of a menu entry is also
    /// the index here.
    /// </summary>
    static readonly (UserMarketSortKind kind, StringTable.TableData name)[] Sortings =
    [
        (UserMarketSortKind.Category, SortFilerMenuUI14), (UserMarketSortKind.AlphabetASC, SortFilerMenuUI15),
        (UserMarketSortKind.Price, StreetStallSelectUI11), (UserMarketSortKind.LimitTime, StreetStallBuySearchPageUI37),
    ];

    /// <summary>
    /// Starts as Category, the first value of the enum, which matches the first menu entry. OrderOf
    /// goes by this field and ignores its argument, as SortKind is not what this menu chooses from.
    /// </summary>
    UserMarketSortKind sorting;

    public enum UserMarketSortKind { Category, AlphabetASC, Price, LimitTime }

    public override string frameTitle => Text(StreetStallSellCancelUI1);

    protected override ProductsPriceView priceView => ((ProductsUnRegistContentView)currentContent!).priceView;

    public static ProductsUnRegistController Create(UserMarketData userMarketData) => Create<ProductsUnRegistController>(userMarketData);

    protected override IEnumerator StartWindow() => OpenPage(ProductsUnRegistContentView.path, () => PreparePrices(StreetStallSelectUI11, StreetStallSellCancelUI5));

    protected override void CreateSortElement()
    {
        var menu = currentContent!.SortDropDown;
        menu.ClearOptions();
        menu.AddOptions(Sortings.Select(one => Text(one.name)));
        // Cleared first, so that a repeated call does not leave two handlers that each sort the
        // list.
        menu.OnValueChanged.Clear();
        menu.OnValueChanged.Add(index =>
        {
            // Must be set before sorting, because OrderOf reads it.
            sorting = Sortings[index].kind;
            SortAndFiltering(true);
        });
    }

    // Offers that are equal in this order stay in the order of the server.
    protected override RefComparison OrderOf(SortKind kind) => sorting switch
    {
        UserMarketSortKind.AlphabetASC => SortRefComparison(SortKind.ALPHABET_ASC),
        UserMarketSortKind.Price => (ref a, ref b) => ProductOf(a).price.CompareTo(ProductOf(b).price),
        UserMarketSortKind.LimitTime => (ref a, ref b) => ProductOf(a).expireDate.CompareTo(ProductOf(b).expireDate),
        _ => SortRefComparison(SortKind.CATEGORY),
    };

    protected override IEnumerator FetchProducts(Action<AuctionDisplayInfo[]> callBack) => userMarketData.GetOwnRegistedProductsList(callBack);

    protected override IEnumerator CreateItemList()
    {
        // The base method has to finish first, since it fills productsSearchInfoList, whose length
        // is shown here. With 3 offers and 10 places, the numbers are 3 and 10.
        yield return base.CreateItemList();
        currentContent!.FrameCountText.Value = $"{productsSearchInfoList.Count}{Text(Common_Join_Char)}{userMarketData.registableNum}";
    }

    protected override IEnumerator OnSubmitButtonTask(AuctionDisplayInfo offer)
    {
        var isMeant = false;
        yield return YesNoDialog.Create(yes => isMeant = yes, Text(Common_Confirm_Title),
            $"{offer.itemElement?.fullName.KeyCountText(offer.currentItemCount)}\n\n{Text(StreetStallSellCancelUI4)}");
        if (!isMeant)
            yield break;
        // Stays null without a reply, and the task then ends with nothing changed.
        UserMarketUnRegistProductsResponse? answer = null;
        yield return CommonUtilBase.WhileConnecting(userMarketData.UnRegistProductsTask(reply => answer = reply, offer.productsNo));
        if (answer is null)
            yield break;
        if (answer.result == GAMEAPIRESULT_OK)
        {
            isUpdateShortcut = true;
            userMarketData.currentPoint += answer.gainMoney;
            // Without coins, the item has come back to the player and counts for collection quests
            // again. With coins, it has gone to a buyer, so the quests stay as they are.
            if (answer.gainMoney == 0)
                GameSystem.inst.questData.UpdateCollectDiff(offer.itemNo, offer.currentItemCount);
        }
        // The order of the cases matters. A piece of furniture sold for 500 matches the first case
        // and reports the coins, although the second would fit it too. The flag is false just when
        // NoRoomText knows the refusal: the offer then still stands, so the list is kept and the
        // player can try again.
        var (message, isChanged) = answer.result switch
        {
            // Another player has bought the offer before it could be withdrawn, so the seller gets coins.
            GAMEAPIRESULT_OK when answer.gainMoney > 0 => ($"{Text(StreetStallSelectUI14)}\n{UserMarketUtil.Coins(answer.gainMoney)}", true),
            GAMEAPIRESULT_OK when offer.itemElement is { isFurniture: true } item => (StringTable.GetStringTable(NoticeMailUI34, item.fullName), true),
            GAMEAPIRESULT_OK => (Text(StreetStallSellCancelUI8), true),
            GAMEAPIRESULT_AUCTION_NOT_SALE or GAMEAPIRESULT_AUCTION_SOLD_OUT => (Text(StreetStallSellCancelUI15), true),
            var refusal => NoRoomText.Of(refusal, offer.itemElement) is { } reason ? (Text(reason), false) : (Text(StreetStallSellCancelUI14), true),
        };
        yield return OkDialog.Tell(Common_Result, message);
        if (isChanged)
            yield return ResetItemList();
    }
}
