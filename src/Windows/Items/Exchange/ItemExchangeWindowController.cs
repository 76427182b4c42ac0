/*
 * Leads the player from an NPC to a finished exchange. Create loads the shop's categories,
 * StartWindow fetches the stock before it adds the page, and OnStartContent fills the page and
 * switches on the first category. SelectCategory builds the product cells, and SelectProduct
 * derives the possible count and the description from the stock. The button asks first and then
 * runs ExchangeItem, which brings the stock up to date and selects the category again to redraw
 * everything.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using ItemExchange;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Window in which an NPC gives the player items in exchange for others.</summary>
public sealed class ItemExchangeWindowController : FrameWindowController
{
    readonly ItemExchangeCategoryListAcquisition categoryListController = new();
    readonly ItemExchangeLineupListAcquisition productListController = new();
    readonly ItemExchangeController exchangeTaskController = new();

    ItemExchangeCategoryElement? currentCategory;
    /// <summary>
    /// Kept when the cells are rebuilt, so that SelectCategory can find the same product again.
    /// </summary>
    ItemExchangeLineupElement? currentElement;

    /// <summary>Number of usable and of locked pieces that the player has, by item ID.</summary>
    Dictionary<int, int> itemStackDic = [], lockedDic = [];
    ItemExchangeContentView contentView = null!;

    public override string frameTitle => categoryListController.categoryTitle;

    public static ItemExchangeWindowController Create(int shopNo, FrameWindowNavigation? navigation)
    {
        var window = Create<ItemExchangeWindowController>(navigation);
        window.categoryListController.Create(shopNo);
        return window;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        contentView = (ItemExchangeContentView)info.contentView!;
        contentView.buttonText.Value = StringTable.GetStringTable(ItemExchangeUI5);
        contentView.button.OnClick.Add(OnClickExchange);
        // Keeps the button disabled until a product is selected, which also covers a shop without
        // any.
        contentView.SetCountInput(0, 0, false);
        foreach (var category in categoryListController.categories)
            contentView.AddCategoryCell(() => SelectCategory(category), category.category_name);
        contentView.FirstCategoryCell()?.toggle.IsOn = true;
    }

    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.ItemExchange, npc => Create(npc.shopNo, null).Object, NpcServices.Ending.Release);

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, false);
        // The cells and the count limits are computed from these amounts, so the page has to wait
        // for them.
        yield return CommonUtilBase.WhileConnecting(UpdateItemStack());
        AddCategory(0, "", ItemExchangeContentView.path, UiWindowNameEnum.ItemExchangeWindow);
        SelectCategoryById(0);
    }

    IEnumerator UpdateItemStack()
    {
        yield return CommonApi.GetItemStacksStart(stacks => itemStackDic = stacks);
        // Has to run second, because it subtracts the usable pieces: 10 held in all and 7 usable
        // leave 3 locked. Items without locked pieces stay in the dictionary with 0.
        yield return CommonApi.GetItemStacksStart(all => lockedDic = all.ToDictionary(held => held.Key, held => held.Value - itemStackDic.GetValueOrDefault(held.Key)),
            exclude_lock_item: false);
    }

    int StockOf(ItemExchangeLineupElement product) => itemStackDic.GetValueOrDefault(product.cost_item_id);

    void SelectCategory(ItemExchangeCategoryElement category)
    {
        currentCategory = category;
        productListController.Create(category.id);
        contentView.ClearProductCells();
        // Stays null if the last chosen product is not in this category; the first product is then
        // chosen instead.
        ExchangeProductCell? chosen = null;
        foreach (var product in productListController.products)
        {
            var cell = contentView.AddProductCell(() => SelectProduct(product), product, StockOf(product));
            if (product == currentElement)
                chosen = cell;
        }
        (chosen ?? contentView.FirstProductCell())?.toggle.IsOn = true;
    }

    void SelectProduct(ItemExchangeLineupElement product)
    {
        // An unknown item leaves the earlier choice in place.
        if (GlobalResources.instance.itemData.Find(product.item_id) is not { } item)
            return;
        currentElement = product;
        // Rounds down: 17 pieces at a cost of 5 allow 3 exchanges. A cost of 0 gives 0, which
        // avoids the division and leaves the button disabled.
        var max = product.cost_item_count > 0 ? StockOf(product) / product.cost_item_count : 0;
        contentView.SetCountInput(max, Math.Min(max, 1), max > 0);
        contentView.ShowItem(item, max > 0 ? "" : WhyNot(product));
    }

    // The reason includes the description of the missing item, which names the monster that drops it.
    string WhyNot(ItemExchangeLineupElement product)
    {
        var name = NameOf(product.cost_item_id);
        // Locked pieces take precedence over the description, because the player already has them.
        return lockedDic.GetValueOrDefault(product.cost_item_id) is > 0 and var locked ? string.Format(StringTable.QuestItemsAreLocked, name, locked)
            : $"{name}: {GlobalResources.instance.itemData.Find(product.cost_item_id)?._jpDescription}";
    }

    void OnClickExchange()
    {
        // Product and count are captured here, so the exchange matches the question even if the
        // selection changes while the dialog is open.
        if (currentElement is not { } product || contentView.countInput.nowCount is not (>= 1 and var count))
            return;
        var item = GlobalResources.instance.itemData.Find(product.item_id);
        YesNoDialog.Create(isYes =>
        {
            if (isYes)
                StartTask(ExchangeItem(product, count));
        }, StringTable.GetStringTable(ItemExchangeUI12), StringTable.GetStringTable(ItemExchangeUI21, NameOf(product.cost_item_id),
            product.cost_item_count, NeedText.MarkWearer(NameOf(product.item_id), item), count) + NeedText.WearerNote(item));
    }

    IEnumerator ExchangeItem(ItemExchangeLineupElement product, int count)
    {
        if (taskBlockGroup.isBlocking)
            yield break;
        // Held until the method ends, including the fetch and the dialog below, so that a second
        // exchange stops at the check above.
        using var block = taskBlockGroup.Block();
        // Counts as a failure unless the callback reports something else.
        var result = GAMEAPIRESULT_FAIL;
        var message = "";
        yield return exchangeTaskController.ExchangeItemTask((code, text) => (result, message) = (code, text ?? ""), product.id, count);
        if (result == GAMEAPIRESULT_OK)
        {
            UISoundManager.PlaySound(UISoundManager.SoundType.Buy);
            // Computed without another fetch: 17 pieces less 2 exchanges at 5 leave 7. Locked
            // pieces are not part of this number.
            itemStackDic[product.cost_item_id] = StockOf(product) - count * product.cost_item_count;
        }
        else
            // Fetches the amounts again even after a failure, because some pieces may have been exchanged.
            yield return CommonUtilBase.WhileConnecting(UpdateItemStack());
        // Only started and not waited for; there may be no bar.
        if (ShortCutManager.m_inst is { } bar)
            bar.StartTask(bar.AllItemShortCutUpdate());
        yield return OkDialog.Create(null, StringTable.GetStringTable(result == GAMEAPIRESULT_OK ? ItemExchangeUI13 : ItemExchangeUI14), message);
        // Has to follow the change of the stock, since the new cells and limits are read from it.
        // The category is set by now, as products are added only by SelectCategory.
        SelectCategory(currentCategory!);
    }

    /// <summary>
    /// An unknown ID gives an empty name, so the texts can still be built.
    /// </summary>
    static string NameOf(int itemNo) => GlobalResources.instance.itemData.Find(itemNo)?.jpName ?? "";
}
