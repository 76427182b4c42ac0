/*
 * Opens a window for a single item. Create stores the item, StartWindow shows the page,
 * CreateContent attaches the controller to it, and OnStartContent starts the task that fills it.
 * The item has to be stored before OnStartContent runs, which reads it from the property.
 */
using System.Collections;

/// <summary>Shows the appearance and the description of an item that the player may not own.</summary>
public sealed class ItemDetailController : FrameWindowController
{
    public ItemElement itemElement { get; private set; } = null!;

    public override string frameTitle => StringTable.GetStringTable(StringTable.TableData.ItemDetailUI1);

    public static ItemDetailController Create(ItemElement itemElement, FrameWindowNavigation? navigation)
    {
        var window = Create<ItemDetailController>(navigation);
        window.itemElement = itemElement;
        return window;
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info)
    {
        var page = base.CreateContent(info);
        // OnStartContent looks this component up on the page and would fail without it.
        page?.Object.Add<ItemDetailContentViewController>();
        return page;
    }

    public override void OnStartContent(CategoryInfo info) => StartTask(info.contentView!.Get<ItemDetailContentViewController>()!.SetDataTask(itemElement));

    protected override IEnumerator StartWindow()
    {
        ShowPage(ItemDetailContentView.templatePath);
        yield break;
    }
}
