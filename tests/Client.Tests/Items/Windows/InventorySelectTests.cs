/*
 * Moves items between an inventory side and a selection side and checks both the data and the
 * displayed rows. Picker opens up the controller's protected steps, so the tests can move items
 * and switch inventories without clicks. Picked reads the selection from the data object, while
 * Shown reads the rows of one side of the page. The constructor fills the item table before it
 * creates the window and hands it the data.
 */
using static InventoryType;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Items can be selected from several inventories at once, such as bag and storage.</summary>
public sealed class InventorySelectTests : HudTest
{
    const int Wool = 1, Ring = 2;

    sealed class Picker : ItemSelectInventoryListController
    {
        /// <summary>
        /// Stands for the player's answer to the confirmation: it goes straight to the callback, so
        /// no dialog has to be clicked.
        /// </summary>
        public bool isMeant = true;

        protected override bool isPseudo => true;

        public static Picker Create() => Create<Picker>(null);

        public void Move(ItemTradeListSide side, long uid, int count)
        {
            // The side must be selected first, since it is the one that the item leaves. The
            // lookup then includes items that are grouped below another row's leader.
            Select(side);
            MoveItem(side.itemList.GetItem(uid, isLeaderOnly: false), count);
        }

        public void Show(InventoryType type) => inventoryDropdownWrapper!.Call(type);

        protected override System.Collections.IEnumerator MoveToSelectItemListConfirmTask(Action<bool> callBack, Bag item)
        {
            callBack(isMeant);
            yield break;
        }
    }

    /// <summary>
    /// Makes the limit count single pieces, whereas the base data counts a whole stack as one.
    /// </summary>
    sealed class Needed : ItemSelectInventoryListData
    {
        public override bool countsPieces => true;
    }

    readonly ItemSelectInventoryListData _data = new();
    readonly Picker _window;

    static ItemTradeListContentView Page => Scenes.FindComponent<ItemTradeListContentView>()!;

    public InventorySelectTests()
    {
        GlobalResources.instance.itemData.Fill(
            new ItemElement { itemNo = Wool, jpName = "Wool", maxStack = 99 },
            new ItemElement { itemNo = Ring, jpName = "Ring", maxStack = 1, itemKind = ItemElement.NewItemKind.ARMOR });
        _data.Init(new()
        {
            [BAG] = [Item(1, Wool, 50), Item(2, Ring, 1), Item(3, Ring, 1), Item(4, Ring, 1)],
            [GARAGE] = [Item(5, Wool, 20)],
        });
        _window = Picker.Create();
        _window.SetData(_data, new());
        Settle();
    }

    public override void Dispose()
    {
        GlobalResources.instance.itemData.Clear();
        base.Dispose();
    }

    [Fact]
    public void SelectedStacksReturnToTheirOwnInventory()
    {
        _window.Move(Page.left, 1, 30);
        // Takes the rest of the stack, so 30 and 20 must merge into one entry of 50.
        _window.Move(Page.left, 1, 20);
        _window.Show(GARAGE);
        _window.Move(Page.left, 5, 5);
        Assert.Equal("BAG 1x50, GARAGE 5x5", Picked());
        Assert.Equal([(5L, 15)], Shown(Page.left));

        // The ten pieces go back to the bag while the storage is on display, so the left side must
        // not change until the bag is shown again.
        _window.Move(Page.right, 1, 10);
        Assert.Equal("BAG 1x40, GARAGE 5x5", Picked());
        Assert.Equal([(5L, 15)], Shown(Page.left));
        _window.Show(BAG);
        Assert.Contains((1L, 10), Shown(Page.left));
        Assert.Equal([(1L, 40), (5L, 5)], Shown(Page.right));
    }

    [Fact]
    public void OnlyNeededAmountOfStackIsSelected()
    {
        var needed = new Needed { maxBorderNum = 5 };
        needed.Init(new() { [BAG] = [Item(1, Wool, 10)], [GARAGE] = [Item(5, Wool, 20)] });
        // Replaces the data from the constructor, and ReDisplay brings the lists in line with it.
        _window.SetData(needed, new());
        _window.ReDisplay();
        _window.Move(Page.left, 1, 3);
        _window.Show(GARAGE);
        // Asks for all 20, but 3 of the 5 needed pieces are already selected, so only 2 move and
        // 18 stay.
        _window.Move(Page.left, 5, 20);
        Assert.Equal([(1L, 3), (5L, 2)], Shown(Page.right));
        Assert.Equal([(5L, 18)], Shown(Page.left));
    }

    [Fact]
    public void GroupedItemsCountSeparatelyTowardsSelectionLimit()
    {
        _data.maxBorderNum = 3;
        _window.Move(Page.left, 1, 50);
        // The wool stack takes one of the three places however many pieces it has. Of the three
        // rings asked for, two still fit, which leaves one ring in the bag and makes the next move
        // do nothing.
        _window.Move(Page.left, 2, 3);
        Assert.Equal(3, _data.selectItemNum);
        Assert.Equal("<color=#FF0000>3/3</color>", Page.right.frameCountText.Value);
        _window.Move(Page.left, 4, 1);
        Assert.Equal(3, _data.selectItemNum);
        Assert.Single(_data.inventoryItemDic[BAG]);
    }

    [Fact]
    public void DecliningConfirmationSelectsNoItem()
    {
        _window.isMeant = false;
        _window.Move(Page.left, 1, 50);
        Assert.Equal("", Picked());
        Assert.Empty(Shown(Page.right));
    }

    string Picked() => string.Join(", ", _data.selectItemInfoList.Select(info => $"{info.inventoryType} {info.item.itemUniqueNo}x{info.item.itemCount}"));

    /// <summary>
    /// Gives one entry per row, so grouped items appear once, with the leader's id.
    /// </summary>
    static (long, int)[] Shown(ItemTradeListSide side) => [.. side.itemList.leaderItemList.Select(row => (row.item.itemUniqueNo, row.item.itemCount))];

    static Bag Item(long uid, int no, int count) => new() { itemUniqueNo = uid, itemNo = no, itemCount = count };
}
