using System.Collections;
using System.Runtime.CompilerServices;
using Bag = InventoryListResponsePacket.Bag;
using static ItemElement;
using static StringTable.TableData;

/// <summary>Lists items that the player does not own, such as the products of a recipe, the content of a box, or prizes.</summary>
public sealed class ItemPreviewListController : ItemListController
{
    string titleText = "";

    public override string frameTitle => titleText;

    /// <summary>Creates the window without content. It opens when <c>UpdateContent</c> is called.</summary>
    public static ItemPreviewListController Create() => Create<ItemPreviewListController>(navi: null);

    /// <param name="title">Title of the window.</param>
    /// <param name="dispItems">The items, with the number of each.</param>
    /// <param name="dispStack">Whether the numbers are shown.</param>
    /// <param name="navi">Stack of windows on which the window opens.</param>
    public void UpdateContent(string title, IEnumerable<(ItemElement item, int count)> dispItems, bool dispStack, FrameWindowNavigation? navi) =>
        // Each row has an ID of its own, so that the same item can be listed twice.
        UpdateContent(title, dispItems.Select((row, index) => CreateBagDataFromItemElement(index + 1, row.item, row.count)), dispStack, navi);

    void UpdateContent(string title, IEnumerable<Bag> items, bool dispStack, FrameWindowNavigation? navi)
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
        itemList.AddRangeItem(items);
        CheckDisplayableItem();
    }

    public void UpdateContent(string title, IEnumerable<int> itemNos, FrameWindowNavigation? navi) =>
        UpdateContent(title.Replace('\n', ' '), ItemsOf(itemNos.Select(no => (no, 1))), dispStack: false, navi);

    /// <summary>Lists the products of a recipe.</summary>
    public void UpdateContent(ClientRecipesElement recipe, FrameWindowNavigation? navi) => UpdateContent(StringTable.GetStringTable(CreateUI32),
        ItemsOf(recipe.createProductInfos.Select(product => (product.item_no, product.max_num))), dispStack: false, navi);

    /// <summary>Shows what an item becomes by evolving, with the improvements that it keeps.</summary>
    public void UpdateContent(ClientRecipesElement recipe, Bag origin, FrameWindowNavigation? navi) => UpdateContent(StringTable.GetStringTable(CreateUI32),
        ItemsOf([(recipe.createProductInfos[0].item_no, 1)]).Select(product => Equip.EquipEvolutionDataObject.GetForm(origin, recipe, product.Item1)), dispStack: false, navi);

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        if (item.itemElement is { } element && IsBox(element))
            AddButton(StringTable.GetStringTable(ItemDetailUI82), item, _ => StartTask(BoxContentListTask(element, frameWindowNavigation)));
    }

    /// <summary>Leaves out items that do not exist.</summary>
    static IEnumerable<(ItemElement, int)> ItemsOf(IEnumerable<(int no, int count)> rows)
    {
        foreach (var (no, count) in rows)
        {
            if (GlobalResources.instance.itemData.Find(no) is { } item)
                yield return (item, count);
        }
    }

    // Shows the content of boxes.

    public static bool IsBox(ItemElement item) => item.itemsubKind is NewItemSubKind.RANDOM_BOX or NewItemSubKind.SETS_BOX;

    [ModuleInitializer]
    internal static void Register()
    {
        foreach (var menu in (BagCommandMenu[])[BagCommandMenu.V1, BagCommandMenu.V2])
            menu.Add(BagCommandMenu.Kind.BoxContent, ItemDetailUI82, (window, item) => BoxContentListTask(item.itemElement!, window.frameWindowNavigation),
                (_, item) => item.itemElement is { } element && IsBox(element));
    }

    /// <summary>Fetches the content of a box and lists it. Calls back when the list is closed.</summary>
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

    // Items that do not stack have a row for each piece.
    static IEnumerable<(int, int)> Rows(ItemBoxContentsListResponse.ItemInfo info) =>
        GlobalResources.instance.itemData.Find(info.itemNo) is { maxStack: 1 } ? Enumerable.Repeat((info.itemNo, 1), info.amount) : [(info.itemNo, info.amount)];
}
