/*
 * Fetches the content of a box from the server and lists it in a preview window. Register adds the
 * command to both bag menus when the module loads, and the command is offered for boxes only.
 * BoxContentListTask then requests the content, turns the reply into rows and opens the window.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static ItemElement;
using static StringTable.TableData;

// What boxes hold.
public partial class ItemPreviewListController
{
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
        // Without a good reply no window opens, and resultAction is not called either.
        if (contents is not { Result: ServerApiResult.GAMEAPIRESULT_OK, dataS: { } items })
            yield break;
        var window = Create();
        // Attached before UpdateContent, which is what opens the window.
        if (resultAction is not null)
            window.onCloseWindowEvent.Add(resultAction);
        // Three pieces of an item with a maxStack of 1 become three rows of 1, while three pieces
        // of a stackable item become one row of 3.
        window.UpdateContent(StringTable.GetStringTable(box.itemsubKind == NewItemSubKind.SETS_BOX ? BoxItemContentsUI2 : BoxItemContentsUI1),
            ItemsOf(items.SelectMany(Rows)), dispStack: true, navi);
    }

    // What does not stack has a row for each piece.
    static IEnumerable<(int, int)> Rows(ItemBoxContentsListResponse.ItemInfo info) =>
        GlobalResources.instance.itemData.Find(info.itemNo) is { maxStack: 1 } ? Enumerable.Repeat((info.itemNo, 1), info.amount) : [(info.itemNo, info.amount)];
}
