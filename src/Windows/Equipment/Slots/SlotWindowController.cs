using System.Collections;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lists what can be used on an item or taken out of it, and goes on with what the player picks.</summary>
public abstract class SlotWindowController : ItemListController
{
    const string Key = "SlotWindowController::Begin";

    Action<bool> result = null!;
    Bag[] items = [];

    public override string frameTitle => StringTable.GetStringTable(text);

    /// <summary>What the window is called, and its button.</summary>
    protected abstract StringTable.TableData text { get; }

    /// <summary>The item for which things are picked.</summary>
    protected Bag target { get; private set; }

    /// <summary>How many pieces can be picked.</summary>
    protected virtual int most => 1;

    /// <summary>Does it. Calls back with whether anything changed, or never when the player changed his mind.</summary>
    /// <param name="result">Closes the window.</param>
    /// <param name="chosen">Every piece by itself.</param>
    protected abstract IEnumerator Begin(Action<bool> result, List<Bag> chosen);

    /// <param name="result">Takes whether anything changed, before the window closes. Going back changes nothing.</param>
    /// <param name="items">What can be picked.</param>
    /// <param name="target">The item for which it is.</param>
    /// <param name="navigation">The windows on which it opens.</param>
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

    /// <summary>Turns what became of the picked pieces into whether anything changed.</summary>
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
