/*
 * Connects a list of item rows with the offers behind them. CreateItemList gets the offers from
 * the subclass's FetchProducts, turns each into an item packet and fills the list. Rows and offers
 * are matched by unique number in ProductOf, which the cells, the price view and the button share.
 * A subclass calls PreparePrices once its page is open.
 */
using System.Collections;
using static ItemDescription;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Base class of the windows with a list of offers, their prices, and a button for the chosen one.</summary>
public abstract class ProductsListController : MarketListController
{
    readonly ProductsItemCacheData cacheData = new();

    protected List<AuctionDisplayInfo> productsSearchInfoList { get; } = [];

    protected abstract ProductsPriceView priceView { get; }

    /// <summary>Runs the action of the button, such as buying the chosen offer.</summary>
    protected abstract IEnumerator OnSubmitButtonTask(AuctionDisplayInfo productsInfo);

    protected abstract IEnumerator FetchProducts(Action<AuctionDisplayInfo[]> callBack);

    protected override IEnumerator CreateItemList()
    {
        // Stays empty if the fetch reports nothing, which leaves an empty list. The old rows stay
        // visible until the new packets are ready.
        AuctionDisplayInfo[] found = [];
        yield return FetchProducts(offers => found = offers);
        List<Bag> items = [];
        cacheData.Clear();
        foreach (var offer in found)
            yield return cacheData.GetItemPacketTask(items.Add, offer);
        itemList.ClearAllItem();
        productsSearchInfoList.Clear();
        // Must be filled before AddItem, because loading a cell or sorting looks up offers through
        // ProductOf.
        productsSearchInfoList.AddRange(found);
        // The new list has no chosen offer yet, so the button is disabled until CreateCommand
        // shows one.
        priceView.Show(null, userMarketData.currentPoint);
        AddItem([.. items]);
    }

    protected void PreparePrices(StringTable.TableData price, StringTable.TableData button)
    {
        // Adds handlers without removing earlier ones, so this must run once per page.
        itemList.onLoadCell += (data, item) => UserMarketUtil.SetupItemCellDispData(data, ProductOf(item));
        priceView.priceLabel.Value = Text(price);
        priceView.haveMoneyLabel.Value = Text(StreetStallSelectUI10);
        priceView.buyButtonLabel.Value = Text(button);
        priceView.buyButton.OnClick.Add(() =>
        {
            // The offer is looked up at the click. Without a match, Find returns an empty offer
            // with itemUid 0, and the click does nothing.
            if (ProductOf(itemList.GetItem(itemList.selectingCellItemUniqueNo)) is { itemUid: not 0 } offer)
                StartAlone(() => OnSubmitButtonTask(offer));
        });
        priceView.Show(null, userMarketData.currentPoint);
    }

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        priceView.Show(ProductOf(item), userMarketData.currentPoint);
        // Leads from the row to the button when navigating right. If the row has no button, the
        // assignment is skipped.
        itemList.RowButton(item)?.Navigation.Right = priceView.buyButton;
    }

    protected override IEnumerator FetchDescription(Action<ItemDescInfo> callback, Bag item) => cacheData.GetItemDescInfoTask(callback, item);

    /// <summary>Offer that belongs to an item in the list; an empty one if there is none.</summary>
    protected AuctionDisplayInfo ProductOf(Bag item) => productsSearchInfoList.Find(offer => offer.itemUid == item.itemUniqueNo);
}
