/*
 * Checks how a shop basket is limited and split into stacks, and how the shop groups its goods.
 * The constructor fills the tables and registers the server's answers before it starts InitTask,
 * which loads the player's data, and steps the game loop until the task is done. The tests
 * therefore begin with complete data and an empty basket.
 */
using static BasketData;
using static ItemElement;

public class ItemBuyDataTests : ItemTest
{
    const int Shop = 7, Tea = 1, Sword = 2, Cap = 3, Hat = 4;

    readonly ItemBuyData _data;

    public ItemBuyDataTests()
    {
        SetItems(Item(Tea, NewItemKind.USE, NewItemSubKind.RECOVERY, 99, 1), Item(Sword, NewItemKind.WEAPON, NewItemSubKind.SWORD, 1, 300),
            Item(Cap, NewItemKind.ARMOR, NewItemSubKind.HEAD, 1, 0), Item(Hat, NewItemKind.ARMOR, NewItemSubKind.HEAD, 1, 50));
        SetConstants(["ItemBuyMaxFrameCount", "3"]);
        // Item 99 is not in the item table, so the shop has to leave it out.
        Tables.shopItemData.Fill([.. new[] { Cap, Sword, Hat, 99, Tea }.Select(no => new ShopItemElement { shopNo = Shop, shopItemNo = no })]);
        new FakeServer().Answer<ChrStatMoneyRequestPacket>(_ => new ChrStatMoneyResponsePacket { inAccountMoney = 1000 })
            .Answer<EquipListRequestPacket>(_ => new EquipListResponsePacket())
            .Answer<InventoryListByPageRequest>(_ => new InventoryListByPageResponsePacket
            {
                maxSplit = 1,
                dataS = [new() { itemNo = Tea, itemCount = 4 }, new() { itemNo = Tea, itemCount = 3 }],
            });
        _data = new(Shop);
        var task = NetManager.inst.StartTask(_data.InitTask());
        while (!task.IsDone)
            GameLoop.Step();
    }

    public override void Dispose()
    {
        Tables.shopItemData.Clear();
        base.Dispose();
    }

    // "1+150" puts 150 of item 1 into the basket, and "1-50" takes 50 out. The player has three free slots in the bag and 1,000 gold.
    [Theory]
    [InlineData("1+150", "99 51", 150)]
    [InlineData("1+150 1+60", "99 99 12", 210)]
    [InlineData("1+248 1-50", "49 99 50", 198)]
    [InlineData("1+248 1-50 1-49", "99 50", 149)]
    [InlineData("1+5 1-50", "", 0)]
    [InlineData("1+300 2+1", "99 99 99", 297, AddBasketResult.NotEnoughFrameCount)]
    [InlineData("1+290 2+1 1+50", "99 99 99", 297)]
    [InlineData("2+9", "1 1 1", 900)]
    [InlineData("2+3 1+200", "1 1 1", 900, AddBasketResult.NotEnoughFrameCount)]
    [InlineData("2+3 2+1", "1 1 1", 900, AddBasketResult.NotEnoughMoney)]
    [InlineData("3+2147483647", "1 1 1", 0)]
    [InlineData("1+0", "", 0, AddBasketResult.DataMistake)]
    [InlineData("1+-5", "", 0, AddBasketResult.DataMistake)]
    public void ShopBasketIsLimitedByMoneyAndBagSpace(string steps, string stacks, long amount, AddBasketResult result = AddBasketResult.Success)
    {
        // Only adding changes this value, so a later removal keeps the result of the last
        // addition.
        var last = AddBasketResult.Success;
        foreach (var step in steps.Split(' '))
        {
            var item = Tables.itemData.Find(step[0] - '0')!;
            var goods = new Goods(item, item.buyPrice);
            // Everything after the sign is parsed, so "1+-5" adds a count of -5, which is refused
            // like zero.
            var count = int.Parse(step[2..]);
            if (step[1] == '+')
                last = _data.AddBasket(goods, count);
            else
                _data.SubBasket(goods, count);
        }
        // Removal starts at the first stack: 248 teas are 99, 99 and 50, and taking out 50 leaves
        // 49, 99 and 50. Another 49 empty the first stack, which disappears. Removing more than
        // the basket holds just empties it.
        Assert.Equal((stacks, amount, result), (string.Join(' ', _data.basketItemInfoList.Select(entry => entry.stack)), _data.amount, last));
    }

    [Fact]
    public void ShopShowsStatsOfEquipment()
    {
        var hat = Tables.itemData.Find(Hat)!;
        hat.defToMob = 4;
        hat.mdefToMob = 3;
        Assert.Equal([4, 3], _data.ValuesOf(hat).Select(value => value.now));
    }

    [Fact]
    public void ShopItemsAreGroupedByType()
    {
        // The groups and the goods in them follow the shop table, where the cap comes first, then
        // the sword, the hat and the tea.
        Assert.Equal(["3 4", "2", "1"], _data.contentDictionary.Values.Select(goods => string.Join(' ', goods.Select(one => one.itemElement.itemNo))));
        // Owned items are added up over all stacks in the bag, here 4 + 3 teas.
        Assert.Equal((7, 0), (_data.OwnedCount(Tables.itemData.Find(Tea)!), _data.OwnedCount(Tables.itemData.Find(Sword)!)));
    }

    static ItemElement Item(int no, NewItemKind kind, NewItemSubKind subKind, short most, long price) =>
        new() { itemNo = no, itemKind = kind, itemsubKind = subKind, maxStack = most, buyPrice = price };
}
