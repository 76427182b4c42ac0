/*
 * Tests the scrolling item list on its own page, and its type filters inside a selection window.
 * The constructor fills the item table first, because the items carry only a number and take kind,
 * stack size and weight from there, and then places the page. Most tests add items, act through
 * list methods, keys or the mouse wheel, let the frames settle and compare rows, selection or
 * scroll position. Only a few cells exist at a time and are reused while scrolling, so a row far
 * away has no cell.
 */
using static ItemElement;
using static InventoryListResponsePacket;

public class ItemListTests : WindowTest
{
    const int Tea = 1, Sword = 2, Wool = 3, Orb = 4, ShieldOrb = 5;

    readonly ItemListContentView _page;
    readonly ItemList _list;

    public ItemListTests()
    {
        GlobalResources.instance.itemData.Fill(
            Kind(Tea, "Dew tea", NewItemKind.USE, NewItemSubKind.RECOVERY, 99),
            Kind(Sword, "Leaf blade", NewItemKind.WEAPON, NewItemSubKind.SWORD, 1),
            Kind(Wool, "Lost wool", NewItemKind.COLLECTION, NewItemSubKind.Non, 99),
            Kind(Orb, "Blade orb", NewItemKind.USE, NewItemSubKind.SLOT_ATTACH_WEAPON, 1),
            Kind(ShieldOrb, "Shield orb", NewItemKind.USE, NewItemSubKind.SLOT_ATTACH_SHIELD, 1));
        _page = WindowPreview.Place("GELM/ItemList/ItemListContentView").GetBelow<ItemListContentView>()!;
        _list = _page.itemList;
        Settle();
    }

    public override void Dispose()
    {
        GlobalResources.instance.itemData.Clear();
        base.Dispose();
    }

    static ItemElement Kind(int no, string name, NewItemKind kind, NewItemSubKind subKind, int most) =>
        new() { itemNo = no, jpName = name, itemKind = kind, itemsubKind = subKind, maxStack = most, weight = 2 };

    static Bag Item(long uid, int no, int count = 1) => new() { itemUniqueNo = uid, itemNo = no, itemCount = count };

    [Fact]
    public void EqualItemsShareListRowThatRemainsAfterFirstIsRemoved()
    {
        // Makes equal items share a row. Without it each sword has a row of its own, as in the
        // tests with 60 swords.
        _list.isPseudo = true;
        _list.AddRangeItem([Item(10, Tea, 5), Item(1, Sword), Item(2, Sword), Item(3, Sword), Item(11, Wool)], InventoryType.BAG);
        _list.SelectItem(1, true);
        // Five tea, three swords and one wool weigh 2 each, which gives 18. They fill three rows
        // but five frames, since each sword still needs its own.
        Assert.Equal((3, 3, 5, 18), (_list.displayItemUniqueNoCount, _list.GetItem(1).itemCount, _list.frameCount, _list.weight));
        // The item asked for comes first, and others of its row fill up the count.
        Assert.Equal([2L, 1], _list.GetCountItems(2, 2).ConvertAll(item => item.itemUniqueNo));
        var place = _list.displayItemUniqueNoList.IndexOf(1);

        // Sword 1 leads the row. When it goes, sword 2 must take over its place in the list, the
        // count and the selection.
        _list.SubItem(_list.GetItem(1, isLeaderOnly: false), 1, true);
        Assert.Equal((place, 2, 4, 16), (_list.displayItemUniqueNoList.IndexOf(2), _list.GetItem(2).itemCount, _list.frameCount, _list.weight));
        Assert.True(_list.IsSelecting(2));

        // Locked items are listed in a separate row.
        _list.UpdateItem(_list.GetItem(3, isLeaderOnly: false) with { locked = true }, true);
        // Locking moves sword 3 out of the shared row but removes nothing, so frames and weight
        // stay the same.
        Assert.Equal((1, 1, 4, 16), (_list.GetItem(2).itemCount, _list.GetItem(3).itemCount, _list.frameCount, _list.weight));
    }

    [Fact]
    public void HeldArrowKeyReachesLastRowAtLowFrameRate()
    {
        _list.AddRangeItem([.. Enumerable.Range(1, 60).Select(uid => Item(uid, Sword))]);
        Settle();
        EventSystem.Current!.Select(_list.dispAreaCellDic[0].Object);
        Input.SetKey(KeyCode.DownArrow, true);
        // Amounts to 16 seconds at five frames per second, in which the focus has to move 59 rows.
        for (var i = 0; i < 80; i++)
            GameLoop.Step(0.2f);
        Input.SetKey(KeyCode.DownArrow, false);
        // The lookup throws if row 59 has no cell, so this also proves that the list scrolled
        // along with the focus.
        Assert.Same(_list.dispAreaCellDic[59].Object, EventSystem.Current.Selected);
    }

    [Theory]
    [InlineData(KeyCode.Return)]
    [InlineData(KeyCode.DownArrow)]
    public void KeyboardSelectionContinuesFromSelectedItemAfterScrolling(KeyCode key)
    {
        _list.choosesByFocus = true;
        _list.AddRangeItem([.. Enumerable.Range(1, 60).Select(uid => Item(uid, Sword))]);
        Settle();
        // Index 2 is the third row, which holds sword 3.
        Click(_list.dispAreaCellDic[2]);
        for (var i = 0; i < 20; i++)
        {
            Input.TurnWheel(new(0, -3));
            Step();
        }
        Settle();
        // Confirms that the selected row has lost its cell, otherwise the key press would test
        // nothing special.
        Assert.Null(_list.smartScrollController.CellByIndex(2));
        Tap(key);
        Settle();
        // Either key first brings the selected row back into view. The down arrow must not go on
        // to sword 4 or start from a visible row.
        Assert.True(_list.IsSelecting(3));
        Assert.NotNull(_list.smartScrollController.CellByIndex(2));
    }

    [Fact]
    public void SeveralItemsCanBeSelectedUpToLimit()
    {
        _list.isSingleSelectionMode = false;
        _list.possibleSelectionCount = 4;
        _list.AddRangeItem([Item(1, Tea, 3), Item(2, Wool, 9)]);
        // Each call selects one more piece of the stack. After all three tea are chosen, the
        // fourth call drops the stack from the dictionary, which reads as 0.
        int[] counts = [.. Enumerable.Range(0, 4).Select(_ =>
        {
            _list.SelectItem(1, true);
            return _list.selectingCellDic.GetValueOrDefault(1);
        })];
        Assert.Equal([1, 2, 3, 0], counts);
        for (var i = 0; i < 4; i++)
            _list.SelectItem(2, true);
        // The four wool have used up the limit, so this call must change nothing.
        _list.SelectItem(1, true);
        Assert.Equal((1, 2L, 4), (_list.selectingCellCount, _list.selectingCellItemUniqueNo, _list.totalStackCount));
        // If the number of items in a stack changes, the number that the player has selected stays the same.
        _list.UpdateItem(Item(2, Wool, 8), true);
        Assert.Equal(4, _list.selectingCellDic[2]);
    }

    [Fact]
    public void RowSelectedAfterRemovalIsCompletelyVisibleUnlessPlayerScrolledAway()
    {
        _list.AddRangeItem([.. Enumerable.Range(1, 60).Select(uid => Item(uid, Sword))]);
        Settle();
        var view = AreaOf(_list.scrollRect.View);
        // Finds the row that crosses the lower edge of the view. The var pattern always matches
        // and only names the two corners.
        var cut = _list.dispAreaCellDic.Values.Single(cell => AreaOf(cell.Object.Rect) is var (min, max) && min.Y < view.Min.Y && max.Y > view.Min.Y);
        _list.SelectItem(cut.Item, true);
        _list.SubItem(cut.Item, 1, true);
        Settle();
        // A neighbour is selected after the removal and must be scrolled fully into view, give or
        // take one unit.
        Assert.InRange(AreaOf(_list.RowButton(_list.GetItem(_list.selectingCellItemUniqueNo))!.Object.Rect).Min.Y, view.Min.Y - 1, view.Max.Y);

        _list.SetScrollValue(0.5f);
        Settle();
        // The selected row now lies outside the view, and its removal must not pull the list back
        // to it.
        _list.SubItem(_list.GetItem(_list.selectingCellItemUniqueNo), 1, true);
        Settle();
        Assert.Equal(0.5f, _list.scrollRect.VerticalNormalizedPosition, 0.02f);

        // Converts to screen coordinates, so that rows and view can be compared although they have
        // different parents.
        static (Vector2 Min, Vector2 Max) AreaOf(LayoutRect rect) => ScreenSpace.AreaOf(rect, CanvasManager.instance.uiCamera);
    }

    [Fact]
    public void RemovingSelectedRowSelectsItsNeighbour()
    {
        _list.AddRangeItem([Item(1, Tea, 3), Item(2, Tea, 3), Item(3, Tea, 3)]);
        _list.SelectItem(2, true);
        // The selection goes to the row below, or to the one above if the last row was removed. A
        // count of 0 removes the whole stack, just as 3 does here.
        _list.SubItem(_list.GetItem(2), 3, true);
        Assert.Equal(3, _list.selectingCellItemUniqueNo);
        _list.SubItem(_list.GetItem(3), 0, true);
        Assert.Equal(1, _list.selectingCellItemUniqueNo);
        _list.SubItem(_list.GetItem(1), 0, true);
        Assert.True(_list.noneText!.Object.Active);
    }

    /// <summary>
    /// Filters add up, so Weapon and Shield show both orbs. A second click on Usable lifts it and
    /// shows all five items again, and Shield clicked after Soul leaves only the weapon orb.
    /// </summary>
    [Theory]
    [InlineData("", new[] { Tea, Sword, Wool, Orb, ShieldOrb })]
    [InlineData("Weapon", new[] { Orb })]
    [InlineData("Usable", new[] { Tea, Orb, ShieldOrb })]
    [InlineData("Usable Usable", new[] { Tea, Sword, Wool, Orb, ShieldOrb })]
    [InlineData("Weapon Shield", new[] { Orb, ShieldOrb })]
    [InlineData("Soul Shield", new[] { Orb })]
    public void ItemTypeFiltersCanBeCombined(string clicks, int[] shown)
    {
        BuiltContent.LoadTexts(LanguageType.English);
        var answer = new List<Bag?>();
        // Each item's id equals its number, so the displayed ids can be compared directly with the
        // expected kinds.
        var window = TargetItemSelectController.Create(answer.Add, [.. new[] { Tea, Sword, Wool, Orb, ShieldOrb }.Select(no => Item(no, no))], "");
        Settle();
        var page = (ItemListContentView)window.currentCategoryInfo!.contentView!;
        foreach (var name in clicks.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            page.itemDispButtons.Find(check => name switch
            {
                "Weapon" => check.SubKindList is [NewItemSubKind.SLOT_ATTACH_WEAPON],
                "Shield" => check.SubKindList is [NewItemSubKind.SLOT_ATTACH_SHIELD],
                "Soul" => check.SubKindList is [NewItemSubKind.SLOT_ATTACH_ACCESSORY, NewItemSubKind.SLOT_ATTACH_ALL, ..],
                _ => check.isMainKind && check.HasKind(NewItemKind.USE),
            })!.ButtonObject.OnClick.Raise();
        Assert.Equal(shown.Order(), page.itemList.displayItemUniqueNoList.ConvertAll(no => (int)no).Order());
        window.Close();
        // Closing without a choice must call back exactly once, with null.
        Assert.Equal([null], answer);
    }

    [Fact]
    public void ScrollingLargeBagAllocatesNoMemory()
    {
        AtlasResources.inst.Initialize([], [], []);
        // The five kinds alternate, and each tea stack has a different count, so reused cells keep
        // getting new icons and numbers.
        _list.AddRangeItem(Enumerable.Range(1, 500).Select(uid => Item(uid, uid % 5 + 1, uid % 5 < 1 ? uid : 1)));
        Step(2);
        Assert.InRange(_list.smartScrollController.cellViewList.Count, 1, 10);
        // Two passes come before the measurement, so that memory allocated once and then kept does
        // not count.
        ScrollThrough();
        ScrollThrough();
        var before = GC.GetAllocatedBytesForCurrentThread();
        ScrollThrough();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// Visits 201 evenly spaced positions including both ends, with a frame at each so that the
    /// cells really are refilled.
    /// </summary>
    void ScrollThrough()
    {
        for (var i = 0; i <= 200; i++)
        {
            _list.SetScrollValue(i / 200f);
            GameLoop.Step();
        }
    }
}
