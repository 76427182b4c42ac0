/*
 * Plays a full exchange at an NPC, first giving items for points and then spending those points on
 * furniture. The test puts the items into the bag and the garage on the server, then works through
 * two windows opened from the same NPC menu. The second half depends on the first, since the
 * armchairs are paid with the points just earned. Results are checked on the server's character
 * and in the amounts that the windows show.
 */
using SystemExtension.GameNumber;

/// <summary>Players can exchange old items for points, and points for other items.</summary>
public sealed class PointsJourneyTests : BagJourney
{
    const int Quay = 10002, Jacket = 3020021, Coat = 3020061, Heart = 4010041, Armchair = 6037202;

    [Fact]
    public void UnneededItemsCanBeExchangedForPointsAndOtherItems()
    {
        EnterField();
        GrowTo(19);
        Travel.Send(OnServer!, Places.At(Server, Quay, 0));
        Until(() => Net.channelFieldNo == Quay && IsPlaying, "the harbour");
        Give(Coat, 2);
        Give(Jacket, 1);
        // The hearts go straight into the garage, so that giving from a second inventory is
        // covered too.
        LocalServer.Bag.Add(Server, OnServer!.Character, InventoryType.GARAGE, Server.Tables.itemData.Find(Heart)!, 600);

        Visit("Rummage");
        Choose<Button>("Give things for points");
        var giving = Window<ItemSellContentView>();
        // The NPC Rummage gives no points for cheap items such as the jacket.
        Until(() => giving.left.itemList.GetAllItems().Exists(item => item.itemNo == Coat), "the coats", seconds: 5);
        // The wait for the coats comes first, because an empty list that is still loading would
        // also lack the jacket.
        Assert.DoesNotContain(giving.left.itemList.GetAllItems(), item => item.itemNo == Jacket);
        Move(giving.left.itemList, "Skipper's coat");
        // The hearts lie in the garage, so the left list has to be switched away from the bag
        // before Move can find them.
        giving.left.extraDropDown.Value = 1;
        Settle();
        Move(giving.left.itemList, "Ember heart");
        // Both coats and the hearts come to 616 points, while the balance stays 0 until the trade
        // is confirmed.
        Assert.Equal((Points(616), Points(0)), (giving.amount.Value, giving.haveMoney.Value));
        Click(giving.buyButton);
        AnswerYes();
        Until(() => Messages.Contains("The points are yours. So is the room in your bag."), "the points", seconds: 5);
        Assert.Equal((616, 0, 1), (OnServer.Character.Points, Count(Coat), Count(Jacket)));
        Assert.Equal(Points(616), giving.haveMoney.Value);
        Leave();

        Choose<Button>("Take things for points");
        var taking = Window<RecyclePointTradeContentView>();
        taking.recipeView.itemKindFilterDropdown.Call(ItemElement.NewItemKind.COLLECTION);
        Settle();
        Click(taking.recipeView.Object.GetAllBelow<ItemCell>(withInactive: false).Single(cell => cell.Data?.name == "Mossy armchair"));
        Settle();
        taking.detailView.countInput.nowCount = 3;
        Choose<Button>("Add");
        Settle();
        // Three armchairs cost 600, which leaves 616 - 600 = 16 points after the purchase.
        Assert.Equal(Points(600), taking.basketView.amountValueText.Value);
        Click(taking.basketView.buyButton);
        AnswerYes();
        Until(() => Messages.Contains("It is yours now."), "the armchairs", seconds: 5);
        // Count with a condition counts entries, not pieces: the three armchairs are expected in
        // two entries.
        Assert.Equal((16, 2), (OnServer.Character.Points, Server.Items.In((int)InventoryType.MYROOM_FURNITURE, OnServer.Character).Count(item => item.No == Armchair)));
        Assert.Equal(Points(16), taking.basketView.haveMoneyValueText.Value);
        // The first Leave closes the trade window and the second the NPC's menu.
        Leave();
        Leave();
        Until(() => IsFree, "the harbour");
    }

    /// <summary>
    /// Formats a number just as the windows do, so that it can be compared with their texts.
    /// </summary>
    static string Points(int count) => count.RpText().RpPrefixed();

    /// <summary>
    /// Picks an item in a list and confirms it with "Choose". The name may be part of the shown
    /// one, but Single throws if two cells in the displayed area match it.
    /// </summary>
    void Move(ItemList list, string name)
    {
        Until(() => list.dispAreaCellDic.Values.Any(cell => cell.Data!.name.Contains(name)), name, seconds: 5);
        Click(list.dispAreaCellDic.Values.Single(cell => cell.Data!.name.Contains(name)));
        Settle();
        Choose<Button>("Choose");
        Settle();
    }
}
