using System.Collections;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lists the items that can be used on equipment or taken out of its slots, and uses those that the player picks.</summary>
public abstract class SlotWindowController : ItemListController
{
    const string Key = "SlotWindowController::Begin";

    Action<bool> result = null!;
    Bag[] items = [];

    public override string frameTitle => StringTable.GetStringTable(text);

    /// <summary>Title of the window, and text of its button.</summary>
    protected abstract StringTable.TableData text { get; }

    /// <summary>The equipment on which the picked items are used, or from whose slots they are taken.</summary>
    protected Bag target { get; private set; }

    /// <summary>Number of pieces that can be picked.</summary>
    protected virtual int most => 1;

    /// <summary>Uses the picked items. The callback receives true if anything changed; it is not called if the player declines.</summary>
    /// <param name="result">Closes the window.</param>
    /// <param name="chosen">Picked pieces, each as an entry of its own.</param>
    protected abstract IEnumerator Begin(Action<bool> result, List<Bag> chosen);

    /// <param name="result">Receives whether anything changed, before the window closes. It is not called if the player goes back.</param>
    /// <param name="items">Items to pick from.</param>
    /// <param name="target">The equipment on which the picked items are used, or from whose slots they are taken.</param>
    /// <param name="navigation">Stack of windows on which the window opens.</param>
    protected static T Create<T>(Action<bool> result, IEnumerable<Bag> items, Bag target, FrameWindowNavigation? navigation) where T : SlotWindowController, new()
    {
        var window = Create<T>(navigation);
        window.result = result;
        window.items = [.. items];
        window.target = target;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        AddCategory(0, frameTitle, CONTENT_VIEW_PATH);
        SelectCategoryById(0);
        yield return EndOfFrame.Wait;
        var page = currentContent!;
        page.weightRoot.Active = false;
        page.frameRoot.Active = false;
        page.ExtraDropDown.Object.Active = false;
        SetMaxSelect(most);
        itemList.AddRangeItem(items);
        UpdateSelectionCount();
        CheckDisplayableItem();
        frameWindowNavigation.PushFrameWindow(this, false);
    }

    protected override void CreateSortElement() => SetSortKinds(pickerSortKinds);

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        AddButton(frameTitle, item, _ => StartTask(Run()), isMain: true);
        if (!itemList.isSingleSelectionMode)
            AddButton(StringTable.GetStringTable(ItemBagMenuUI32), item, _ => ResetSelectingCell());
    }

    /// <summary>Adapts a callback for a changed item to one that receives the list of used pieces: any piece counts as a change.</summary>
    internal static Action<List<Bag>?> Report(Action<bool> result) => done =>
    {
        if (done is not null)
            result(done.Count > 0);
    };

    IEnumerator Run()
    {
        if (taskBlockGroup.CheckBlock(Key))
            yield break;
        bool? isChanged = null;
        using (taskBlockGroup.Block(Key))
            yield return Begin(changed => isChanged = changed,
                [.. itemList.GetSelectingAllItem().SelectMany(item => Enumerable.Repeat(item with { itemCount = 1 }, item.itemCount))]);
        if (isChanged is not { } changed)
            yield break;
        result(changed);
        Close();
    }
}
