using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Lists items that the player does not own: what something is made into, what a box holds, what there is to win.</summary>
public sealed partial class ItemPreviewListController : ItemListController
{
    string titleText = "";

    public override string frameTitle => titleText;

    /// <summary>An empty window; it opens when it learns what to show.</summary>
    public static ItemPreviewListController Create() => Create<ItemPreviewListController>(navi: null);

    /// <param name="title">What it is called.</param>
    /// <param name="dispItems">The items, and how many of each.</param>
    /// <param name="dispStack">Whether it tells how many.</param>
    /// <param name="navi">The windows on which it opens.</param>
    public void UpdateContent(string title, IEnumerable<(ItemElement item, int count)> dispItems, bool dispStack, FrameWindowNavigation? navi)
    {
        titleText = title;
        if (navi.Exists())
            frameWindowNavigation = navi;
        ShowPage(CONTENT_VIEW_PATH);
        var page = currentContent!;
        page.weightRoot.Active = page.frameRoot.Active = page.ExtraDropDown.Object.Active = false;
        itemList.isDisplayStack = dispStack;
        // Each has a number of its own, so that the same item can be there twice.
        itemList.AddRangeItem(dispItems.Select((row, index) => CreateBagDataFromItemElement(index + 1, row.item, row.count)));
        CheckDisplayableItem();
    }

    public void UpdateContent(string title, IEnumerable<int> itemNos, FrameWindowNavigation? navi) =>
        UpdateContent(title.Replace('\n', ' '), ItemsOf(itemNos.Select(no => (no, 1))), dispStack: false, navi);

    /// <summary>Shows what a recipe makes.</summary>
    public void UpdateContent(ClientRecipesElement recipe, FrameWindowNavigation? navi) => UpdateContent(StringTable.GetStringTable(CreateUI32),
        ItemsOf(recipe.createProductInfos.Select(product => (product.item_no, product.max_num))), dispStack: false, navi);

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        if (item.itemElement is { } element && IsBox(element))
            AddButton(StringTable.GetStringTable(ItemDetailUI82), item, _ => StartTask(BoxContentListTask(element, frameWindowNavigation)));
    }

    /// <summary>Leaves out what does not exist.</summary>
    static IEnumerable<(ItemElement, int)> ItemsOf(IEnumerable<(int no, int count)> rows)
    {
        foreach (var (no, count) in rows)
        {
            if (GlobalResources.instance.itemData.Find(no) is { } item)
                yield return (item, count);
        }
    }
}
