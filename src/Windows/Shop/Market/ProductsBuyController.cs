/*
 * Lets players search the offers of others and buy the chosen one. The search button turns the
 * page's inputs into searchData, and reloading the list makes FetchProducts send it to the server.
 * The base class shows the result and hands the chosen offer to OnSubmitButtonTask, which checks
 * it locally, asks the player, buys it and reloads the list if the offer may have changed. The
 * balance and the search delay live in userMarketData.
 */
using System.Collections;
using SystemExtension.GameNumber;
using Morvik;
using static ItemElement;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>The window in which players buy the offers of others.</summary>
public sealed class ProductsBuyController : ProductsListController
{
    /// <summary>
    /// Order of the entries in the category dropdown. ASTERISK, which stands for no restriction,
    /// comes first, and PrepareSearch fills the sub-kinds to match it.
    /// </summary>
    static readonly FilteringType[] categories =
    [
        FilteringType.ASTERISK, FilteringType.USE, FilteringType.WEAPON, FilteringType.ARMOR, FilteringType.COLLECTION, FilteringType.AvatarWeapon,
        FilteringType.AvatarArmor,
    ];

    ProductsSearchData searchData = new();
    (IComparable?, IComparable?, IComparable?, string) searched;
    List<InventoryListResponsePacket.Bag> premiumTicketList = [];

    public override string frameTitle => Text(StreetStallSelectUI3);

    protected override ProductsPriceView priceView => contentView.priceView;

    /// <summary>
    /// The cast needs an open page, so this and priceView are used from the OpenPage callback on.
    /// </summary>
    ProductsBuyContentView contentView => (ProductsBuyContentView)currentContent!;

    public static ProductsBuyController Create(UserMarketData userMarketData, ProductsSearchData? searchData = null)
    {
        var window = Create<ProductsBuyController>(userMarketData);
        window.searchData = searchData ?? new();
        return window;
    }

    protected override IEnumerator StartWindow() => OpenPage(ProductsBuyContentView.path, () =>
    {
        contentView.frameRoot.Active = false;
        priceView.marksLack = true;
        PreparePrices(StreetStallBuyConfirmUI3, StreetStallSelectUI3);
        PrepareSearch();
    });

    // Keeps the order of the search result, which the server has already sorted. For this purpose all rows count as equal.
    protected override SortFilterUtil.RefComparison OrderOf(SortFilterUtil.SortKind kind) => (ref _, ref _) => 0;

    protected override IEnumerator FetchProducts(Action<AuctionDisplayInfo[]> callBack)
    {
        // Tickets are loaded again together with the offers, so that a ticket spent on the last
        // purchase is not offered again. Without a ticket item number there is nothing to load,
        // and the list stays empty.
        if (userMarketData.premiumTicketItemNo != 0)
            yield return userMarketData.GetPremiumTicketListTask(tickets => premiumTicketList = tickets);
        yield return userMarketData.GetRegistedProductsList(callBack, searchData);
    }

    protected override IEnumerator OnSubmitButtonTask(AuctionDisplayInfo offer)
    {
        // Without item data there is neither a name to show nor a wearer to note, so the purchase
        // ends silently.
        if (offer.itemElement is not { } item)
            yield break;
        // Checked before the question, so that the player does not confirm a purchase that the
        // balance cannot cover. A balance equal to the price is enough.
        if (userMarketData.currentPoint < offer.price)
        {
            yield return OkDialog.Tell(Common_Confirm_Title, StreetStallBuyConfirmUI9);
            yield break;
        }
        if (UserMarketData.IsExpired(offer, userMarketData.currentSeverTime))
        {
            yield return OkDialog.Tell(Common_Confirm_Title, StreetStallBuyConfirmUI25);
            // An expired offer cannot be bought any more, so the list is reloaded to drop outdated
            // rows.
            yield return ResetItemList();
            yield break;
        }
        // 0 stands for no ticket. An ordinary offer sends 0, while a premium offer uses the first
        // ticket found and is refused below if there is none.
        var ticket = offer.premiumBuyerFlg && premiumTicketList.Count > 0 ? premiumTicketList[0].itemUniqueNo : 0;
        if (offer.premiumBuyerFlg && ticket == 0)
        {
            yield return OkDialog.Tell(Common_Confirm_Title, StreetStallBuyConfirmUI21);
            yield break;
        }
        var isMeant = false;
        var premium = offer.premiumBuyerFlg ? Text(StreetStallBuyConfirmUI17) + "\n" : "";
        yield return YesNoDialog.Create(yes => isMeant = yes, Text(StreetStallSelectUI3),
            $"{NeedText.MarkWearer(item.fullName.KeyCountText(offer.currentItemCount), item)}\n{Text(StreetStallSelectUI11)}：{offer.price:#,0}\n{premium}\n"
            + Text(StreetStallBuyConfirmUI16) + NeedText.WearerNote(item));
        if (!isMeant)
            yield break;
        // Remains null if no reply arrives. The task then ends without touching balance, quests or
        // list.
        UserMarketBuyProductsResponse? answer = null;
        yield return CommonUtilBase.WhileConnecting(userMarketData.BuyProducts(reply => answer = reply, offer.productsNo, ticket));
        if (answer is null)
            yield break;
        if (answer.result == GAMEAPIRESULT_OK)
        {
            isUpdateShortcut = true;
            userMarketData.currentPoint += answer.payedMoney;
            UISoundManager.PlaySound(UISoundManager.SoundType.Buy);
            // The bought pieces count towards collection quests. Offering items passes a negative
            // number instead.
            GameSystem.inst.questData.UpdateCollectDiff(offer.itemNo, offer.currentItemCount);
        }
        // The flag tells whether the list must be reloaded. If the bag has no room, the offer
        // itself is unaffected, so the list and the choice stay and the player can try again after
        // making room. Refusals unknown to NoRoomText get a general message and a reload.
        var (message, isChanged) = answer.result switch
        {
            GAMEAPIRESULT_OK => (item.isFurniture ? NoticeMailUI34 : StreetStallBuyConfirmUI6, true),
            GAMEAPIRESULT_AUCTION_NOT_SALE => (StreetStallSellCancelUI15, true),
            GAMEAPIRESULT_AUCTION_SOLD_OUT => (StreetStallBuyConfirmUI23, true),
            GAMEAPIRESULT_AUCTION_SALE_CANCELED => (StreetStallBuyConfirmUI24, true),
            var refusal => NoRoomText.Of(refusal, item) is { } reason ? (reason, false) : (StreetStallBuyConfirmUI26, true),
        };
        yield return OkDialog.Tell(Common_Result, message, item.fullName);
        if (isChanged)
            yield return ResetItemList();
    }

    /// <summary>
    /// Null means no restriction by kind, which is the result for ASTERISK and for types without an
    /// entry here.
    /// </summary>
    static List<NewItemKind>? FilteringTypeToItemKind(FilteringType type) => type switch
    {
        FilteringType.USE => [NewItemKind.USE],
        FilteringType.WEAPON => [NewItemKind.WEAPON],
        FilteringType.ARMOR => [NewItemKind.ARMOR],
        FilteringType.COLLECTION => [NewItemKind.COLLECTION],
        FilteringType.AvatarWeapon => [NewItemKind.AVATAR_WEAPON],
        FilteringType.AvatarArmor => [NewItemKind.AVATAR_ARMOR],
        _ => null,
    };

    void PrepareSearch()
    {
        var page = contentView;
        page.categoryDropdown.AddOptions([.. categories.Select(type => KeyValuePair.Create(type, FilteringTypeToString(type)))]);
        page.categoryDropdown.onValueChanged = key => ShowSubKinds((FilteringType)key);
        // Called by hand because the handler reacts to later changes, while the sub-kinds must be
        // there from the start.
        ShowSubKinds(FilteringType.ASTERISK);
        page.orderDropdown.AddOptions([.. UserMarketData.sortTypes.Select(order => KeyValuePair.Create(order, TypeUtil.AuctionOrderToName(order, userMarketData.searchCount)))]);
        page.searchButton.OnClick.Add(() => StartAlone(OnSearchButtonTask));
    }

    void ShowSubKinds(FilteringType type)
    {
        // WEAPON gives a list whose first kind is WEAPON. ASTERISK gives null, so the names are
        // looked up with NewItemKind.ASTERISK.
        var kind = FilteringTypeToItemKind(type)?[0] ?? NewItemKind.ASTERISK;
        contentView.subKindDropdown.AddOptions([.. UserMarketData.GetFilteringSubKinds(type).Select(subKind => KeyValuePair.Create(subKind, ItemData.SubKindName(kind, subKind)))]);
    }

    IEnumerator OnSearchButtonTask()
    {
        var page = contentView;
        var wanted = (page.categoryDropdown.GetKey(), page.subKindDropdown.GetKey(), page.orderDropdown.GetKey(), page.keywordInputField.Text);
        if (!userMarketData.isPassSearchDelay)
        {
            // Players press the button although the Enter key has just searched. The list already shows what they want.
            if (wanted.Equals(searched))
                yield break;
            // Rounded up, so 2.1 remaining seconds are shown as 3 and a fraction of a second never
            // appears as 0.
            yield return OkDialog.Tell(Common_Confirm_Title, StreetStallBuyConfirmUI22, (int)Math.Ceiling(userMarketData.restSearchBlockTime.TotalSeconds));
            yield break;
        }
        // The delay starts and the inputs are remembered just for searches that are really sent. A
        // search refused above leaves both as they were. searchData must be replaced before the
        // reload, since FetchProducts reads it.
        userMarketData.UpdateLastSearchTime();
        searched = wanted;
        searchData = CreateSearchData();
        yield return ResetItemList();
    }

    ProductsSearchData CreateSearchData()
    {
        // The search takes item numbers, not text, so the keyword is resolved here against the
        // names in the local item data. An empty keyword gives null, which finds everything, while
        // a keyword without a match gives an empty list, which finds nothing. If a category is
        // chosen, items of other kinds are left out of the numbers too.
        var kinds = FilteringTypeToItemKind((FilteringType)contentView.categoryDropdown.GetKey()!);
        var keyword = contentView.keywordInputField.Text;
        return new()
        {
            auctionOrder = (AuctionOrder)contentView.orderDropdown.GetKey()!,
            itemKindList = kinds,
            itemSubKind = (NewItemSubKind)contentView.subKindDropdown.GetKey()!,
            itemNoList = keyword.Length == 0 ? null : GlobalResources.instance.itemData
                .FindAll(item => keyword.IsFoundIn(item.fullName) && (kinds?.Contains(item.itemKind) ?? true))
                .ConvertAll(item => item.itemNo),
        };
    }
}
