using System.Collections;
using System.Runtime.CompilerServices;
using Bag = InventoryListResponsePacket.Bag;
using static ItemElement;
using static StringTable.TableData;

/// <summary>Lists items that the player does not own: what something is made into, what a box holds, what there is to win.</summary>
public sealed class ItemPreviewListController : ItemListController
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
        page.weightRoot.Active = false;
        page.frameRoot.Active = false;
        page.ExtraDropDown.Object.Active = false;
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

    // What boxes hold.

    public static bool IsBox(ItemElement item) => item.itemsubKind is NewItemSubKind.RANDOM_BOX or NewItemSubKind.SETS_BOX;

    [ModuleInitializer]
    internal static void Register()
    {
        foreach (var menu in (BagCommandMenu[])[BagCommandMenu.V1, BagCommandMenu.V2])
            menu.Add(BagCommandMenu.Kind.BoxContent, ItemDetailUI82, (window, item) => BoxContentListTask(item.itemElement!, window.frameWindowNavigation),
                (_, item) => item.itemElement is { } element && IsBox(element));
    }

    /// <summary>Asks the server what a box holds, and lists it. Calls back when that is closed.</summary>
    public static IEnumerator BoxContentListTask(ItemElement box, FrameWindowNavigation? navi, Action? resultAction = null)
    {
        ItemBoxContentsListResponse? contents = null;
        yield return CommonUtilBase.WhileConnecting(CommonApi.ItemBoxContentListGetStart(reply => contents = reply, box.itemNo));
        if (contents is not { Result: ServerApiResult.GAMEAPIRESULT_OK, dataS: { } items })
            yield break;
        var window = Create();
        if (resultAction is not null)
            window.onCloseWindowEvent.Add(resultAction);
        window.UpdateContent(StringTable.GetStringTable(box.itemsubKind == NewItemSubKind.SETS_BOX ? BoxItemContentsUI2 : BoxItemContentsUI1),
            ItemsOf(items.SelectMany(Rows)), dispStack: true, navi);
    }

    // What does not stack has a row for each piece.
    static IEnumerable<(int, int)> Rows(ItemBoxContentsListResponse.ItemInfo info) =>
        GlobalResources.instance.itemData.Find(info.itemNo) is { maxStack: 1 } ? Enumerable.Repeat((info.itemNo, 1), info.amount) : [(info.itemNo, info.amount)];
}
