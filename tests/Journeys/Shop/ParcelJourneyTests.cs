/// <summary>Items bought in the paid shop arrive as parcels.</summary>
public sealed class ParcelJourneyTests : BagJourney
{
    const int Ram = 6037113, MarketShoes = 3030021;

    /// <summary>
    /// The bag's own contents are the yardstick here: a refused parcel must leave both the bag and
    /// the mailbox as they were, and a partial withdrawal must leave the rest in the mailbox.
    /// </summary>
    [Fact]
    public void PurchasedItemsStayInShopMailboxUntilBagHasSpace()
    {
        EnterField();
        var ram = Server.Tables.itemData.Find(Ram)!;
        Deliver(Ram, 3);
        // Add is called until it refuses, so filling ends as the exact number that fitted, which
        // Count(Ram) must still equal after the refusal.
        var filling = 0;
        while (OnServer!.Bag.Add(ram, 1))
            filling++;
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.SHOP_MAIL_BOX);
        Window<ItemListContentView>();
        Choose<ItemCell>(ram.fullName);
        Choose<Button>("Take it out");
        Until(() => Messages.Contains("Your bag is full. Sell something, or leave it in your storage."), "a refusal", seconds: 5);
        Assert.Equal((filling, 3), (Count(Ram), Parcels));

        // Taking one from each entry leaves none of this item in the bag; the counts of 1 and 3
        // below rely on that.
        foreach (var thing in Server.Items.In((int)InventoryType.BAG, OnServer.Character).Where(thing => thing.No == Ram))
            OnServer.Bag.Take(thing, 1);
        Settle();
        Choose<Button>("Take it out");
        Until(() => Count(Ram) == 1 && Parcels == 2, "one of them", seconds: 5);
        Choose<ItemCell>(ram.fullName);
        Choose<Button>("Take out all");
        Until(() => Count(Ram) == 3 && Parcels == 0, "the others", seconds: 5);

        Deliver(Ram, 1);
        // The window stays open, so the new parcel must reach the list on screen without a
        // reopening.
        Until(() => Parcels == 1, "one that comes while he looks", seconds: 5);
    }

    [Fact]
    public void NewParcelDoesNotChangeChosenOne()
    {
        EnterField();
        Deliver(Ram, 2);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.SHOP_MAIL_BOX);
        var list = Window<ItemListContentView>().itemList;
        Until(() => Parcels == 2, "both", seconds: 5);
        var chosen = list.displayItemUniqueNoList[1];
        list.SelectItem(chosen, true);
        Deliver(MarketShoes, 9);
        // Nine shoes make nine entries beside the first two, 2 + 9 = 11.
        Until(() => Parcels == 11, "the shoes", seconds: 5);
        // The selection is compared by unique number, because an index could point to another
        // parcel once the list has grown.
        Assert.Equal((chosen, Ram), (list.selectingCellItemUniqueNo, list.GetItem(chosen).itemNo));
    }

    [Fact]
    public void TutorialGuidesPlayerToCollectPurchasedItems()
    {
        EnterField();
        GrowTo(10);
        Deliver(Ram, 2);
        Learn(TutorialActionElement.ActionType.ShopBoxReceive, []);
        Assert.Equal(2, Count(Ram));
        Until(() => IsFree, "the street", seconds: 5);
    }

    /// <summary>
    /// Parcels belong to the account, not to the character, and go past the bag.
    /// </summary>
    void Deliver(int item, int count) =>
        Server.Get<Letters>().Deliver(Server.Accounts.Of(OnServer!.Character), [(Server.Tables.itemData.Find(item)!, count)]);

    /// <summary>
    /// Counts the rows of the client's list, so an ItemListContentView must exist when this is
    /// read.
    /// </summary>
    static int Parcels => Scenes.FindComponent<ItemListContentView>()!.itemList.displayItemUniqueNoCount;
}
