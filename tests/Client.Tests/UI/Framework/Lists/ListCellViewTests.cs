public class ListCellViewTests : ListTest
{
    sealed record Item(int Id, bool IsHidden = false);

    sealed class Items : ListCellViewAbstract<int, Item>
    {
        public readonly List<int> Loaded = [];
        public bool IsSorted;

        public void Bind(SmartScrollController list, Text noneText)
        {
            typeof(ListCellViewAbstract<int, Item>).GetField("_smartScroll", Private)!.SetValue(this, list);
            typeof(ListCellViewAbstract<int, Item>).GetField("_noneText", Private)!.SetValue(this, noneText);
            Initialize();
        }

        protected override void Sort()
        {
            if (IsSorted)
                Array.Sort(displayIndexes);
        }

        protected override void OnLoadCell(SceneObject cell, int index) => Loaded.Add(allItems[displayIndexes[index]].Id);
        protected override void OnUnLoadCell(SceneObject cell, int index) { }
        protected override bool IsFiltering(Item item) => item.IsHidden;
        protected override int GetKey(Item item) => item.Id;

        const System.Reflection.BindingFlags Private = System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic;
    }

    readonly SmartScrollController _list;
    readonly Items _items;

    public ListCellViewTests()
    {
        _list = AddView("list").Object.Add<SmartScrollController>();
        _list.ChangeTemplate(AddRowTemplate());
        _items = _list.Object.Add<Items>();
        _items.Bind(_list, Box("none", 0, 0, 100, 100).Add<Text>());
    }

    [Theory]
    [InlineData(40, 15)]
    [InlineData(6, 6)]
    [InlineData(0, 0)]
    public void ShowsAllItemsWithAtMostFifteenCells(int items, int cells)
    {
        _items.AddRangeItem(Enumerable.Range(0, items).Select(i => new Item(i)));
        _items.UpdateContent();
        Assert.Equal((items, cells), (_list.contentCount, _list.cellViewList.Count));
        Assert.Equal(items == 0, _items.noneText.Object.Active);
    }

    [Fact]
    public void ShowsWhatPassesTheFilterInTheOrderOfAddingOrOfTheSort()
    {
        _items.AddRangeItem([new(5), new(9, IsHidden: true), new(3), new(7)]);
        _items.RemoveItem(new(7));
        _items.UpdateContent();
        Assert.Equal([5, 3], _items.Loaded[^2..]);
        _items.IsSorted = true;
        _items.UpdateContent();
        Assert.Equal([3, 5], _items.Loaded[^2..]);
    }

    [Fact]
    public void AKeyIsThereOnce()
    {
        _items.AddItem(new(1));
        Assert.Throws<ArgumentException>(() => _items.AddItem(new(1, IsHidden: true)));
        _items.UpdateContent();
        Assert.Equal((1, 1), (_items.Count, _list.contentCount));
    }

    [Fact]
    public void ScrollingAfterClearingLooksForNothingThatIsGone()
    {
        _items.AddRangeItem(Enumerable.Range(0, 40).Select(i => new Item(i)));
        _items.UpdateContent();
        Step();
        _items.Clear();
        _items.Loaded.Clear();
        _list.scrollRect.VerticalNormalizedPosition = 0;
        Step();
        Assert.Empty(_items.Loaded);
        Assert.Equal(25, _list.lastIndex);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }
}
