/// <summary>
/// Checks how ListCellViewAbstract filters, sorts and shows items through a SmartScrollController
/// that reuses a few cells. Items is a small list that records the number of each item loaded into
/// a cell. Changes to the items reach the cells when UpdateContent is called, so tests change the
/// list, call it and then read Loaded or the counts.
/// </summary>
public class ListCellViewTests : TemplateTest
{
    sealed record Item(int Id, bool IsHidden = false);

    sealed class Items : ListCellViewAbstract<int, Item>
    {
        public readonly List<int> Loaded = [];
        public bool IsSorted;

        protected override void Sort()
        {
            // displayIndexes holds the keys of the items to show, so sorting it orders them by Id
            // and leaves the items themselves alone.
            if (IsSorted)
                Array.Sort(displayIndexes);
        }

        /// <summary>
        /// The index is a place in the shown order. It leads to a key, and the key to the item.
        /// </summary>
        protected override void OnLoadCell(SceneObject cell, int index) => Loaded.Add(allItems[displayIndexes[index]].Id);
        protected override void OnUnLoadCell(SceneObject cell, int index) { }
        protected override bool IsFiltering(Item item) => item.IsHidden;
        protected override int GetKey(Item item) => item.Id;
    }

    readonly SmartScrollController _list;
    readonly Items _items;

    public ListCellViewTests()
    {
        // The template below uses Items as an element and Row for its cells, so both must be
        // registered before Make reads it.
        Templates.AddComponents(typeof(Items).Assembly);
        Store("Row", """<Image.LayoutElement preferredHeight="100"/>""");
        _items = Make<Items>("""
            <ListCellViewTests-Items smartScroll="#List" noneText="#None">
              <Image.ScrollView.SmartScrollController name="List" cellTemplate="@Row" left="0" bottom="0" size="300 500">
                <VerticalGroup name="Content" left="0" right="0" top="0" height="0" controlsHeight="true"/>
              </Image.ScrollView.SmartScrollController>
              <Text name="None"/>
            </ListCellViewTests-Items>
            """);
        _items.Initialize();
        _list = _items.Object.GetBelow<SmartScrollController>()!;
    }

    /// <summary>
    /// Five rows of 100 fit in the height of 500. 40 items still use just 15 cells, and shorter
    /// lists one cell per item.
    /// </summary>
    [Theory]
    [InlineData(40, 15)]
    [InlineData(6, 6)]
    [InlineData(0, 0)]
    public void ListShowsAllItemsUsingAtMostFifteenCells(int items, int cells)
    {
        _items.AddRangeItem(Enumerable.Range(0, items).Select(i => new Item(i)));
        _items.UpdateContent();
        Assert.Equal((items, cells), (_list.contentCount, _list.cellViewList.Count));
        Assert.Equal(items == 0, _items.noneText.Object.Active);
    }

    [Fact]
    public void ListShowsFilteredItemsInAddedOrSortedOrder()
    {
        _items.AddRangeItem([new(5), new(9, IsHidden: true), new(3), new(7)]);
        // A newly made item with the same key is enough to remove the stored one.
        _items.RemoveItem(new(7));
        _items.UpdateContent();
        // Only the last two loads belong to the final contents, because cells may have been loaded
        // before.
        Assert.Equal([5, 3], _items.Loaded[^2..]);
        _items.IsSorted = true;
        _items.UpdateContent();
        Assert.Equal([3, 5], _items.Loaded[^2..]);
    }

    [Fact]
    public void ListRefusesItemWithDuplicateKey()
    {
        _items.AddItem(new(1));
        // The key alone decides: the items differ in IsHidden and the second is still refused. The
        // first must remain usable.
        Assert.Throws<ArgumentException>(() => _items.AddItem(new(1, IsHidden: true)));
        _items.UpdateContent();
        Assert.Equal((1, 1), (_items.Count, _list.contentCount));
    }

    [Fact]
    public void ScrollingClearedListLoadsNoRemovedItems()
    {
        _items.AddRangeItem(Enumerable.Range(0, 40).Select(i => new Item(i)));
        _items.UpdateContent();
        Step();
        // UpdateContent is left out on purpose, so the scroller still has its old range when it
        // moves.
        _items.Clear();
        _items.Loaded.Clear();
        _list.scrollRect.VerticalNormalizedPosition = 0;
        Step();
        Assert.Empty(_items.Loaded);
        // The cells do move to the end, 40 - 15 = 25, so the scroller asked for rows whose items
        // are gone. That must neither load anything nor log an error.
        Assert.Equal(25, _list.lastIndex);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }
}
