/// <summary>Costumes can be bought, worn, seen by other players and stored in the wardrobe.</summary>
public sealed class CostumeJourneyTests : BagJourney
{
    const int Coat = 5120011, Boat = 5110021, Ears = 5110011, Tail = 5140021, Balloon = 5140041, Moonlit = 5120021, GoldenButton = 5190011;

    /// <summary>
    /// Needs a number that the server's item table knows, since a missing item would fail at the
    /// first use of the result.
    /// </summary>
    ItemElement Kind(int no) => Server.Tables.itemData.Find(no)!;

    [Fact]
    public void WornCostumeIsVisibleToOthersAndStaysOnAfterLogin()
    {
        EnterField();
        // The money is set on the server to exactly the price of one coat, so the purchase can
        // only just be paid.
        OnServer!.Character.Money = Kind(Coat).buyPrice;
        // Remembered before the coat is put on, to show later that the costume covers the armour
        // without replacing it.
        var armour = Own.avatarDisplay.tops_id_org;
        Visit("Twill");
        Choose<Button>("Buy");
        var shop = Window<ItemBuyContentView>();
        // Opens the shop's tabs, one for each kind of clothes, until the wanted coat is listed.
        foreach (var kind in shop.categoryRecipeView.categoryIconScrollView.Object.GetAllBelow<Toggle>().TakeWhile(_ => !IsOffered("Festival coat")))
        {
            // TakeWhile is lazy and looks for the coat before each tab, so clicking stops as soon
            // as the coat is listed; Settle gives the list time to change before that look.
            Click(kind);
            Settle();
        }
        Choose<ItemCell>("Festival coat");
        Choose<Button>("Add");
        Click(shop.basketView.buyButton);
        AnswerYes();
        Until(() => Count(Coat) == 1, "the coat", seconds: 5);
        Leave();
        Leave();
        Until(() => IsFree, "the street");

        var guest = Invite("Suli");
        OpenBag();
        Command(Coat, "Put on");
        Until(() => Own.avatarDisplay.tops_id_org == Coat, "the own coat", seconds: 5);
        // Gathers what the guest hears over all polls, so other looks may arrive before the one
        // that carries both the coat and the old armour.
        var seen = new List<EquipReloadResponse>();
        Until(() => { seen.AddRange(guest.Heard<EquipReloadResponse>()); return seen.Exists(look => look.avatarTopsItemNo == Coat && look.TopsItemNo == armour); },
            "the coat in the eyes of others", seconds: 5);
        Settle();
        LogOut();
        EnterField();
        // The coat is not put on again after the login, so its number can only come from what was
        // kept while the player was away.
        Net.AvatarUpdate(Own);
        Until(() => Own.avatarDisplay.tops_id_org == Coat, "the coat of yesterday", seconds: 10);
    }

    [Fact]
    public void CostumesCanBeStoredInWardrobeTriedOnAndTakenOut()
    {
        EnterField();
        foreach (var costume in (int[])[Coat, Boat, Tail])
            Give(costume, 1);
        Visit("Moth");
        Choose<Button>("Put everything away");
        AnswerYes();
        // The count of three matches the costumes given above.
        Until(() => Stored(InventoryType.AVATAR_GARAGE).Length == 3 && Messages.Count == 1, "an empty bag", seconds: 10);
        Settle();

        Choose<Button>("Try on and take out");
        var page = Window<AvatarPartEditContentView>();
        foreach (var (place, costume) in ((string, string)[])[("Head", "Paper boat"), ("Body", "Festival coat")])
        {
            Choose<EquipCategoryCell>(place);
            Choose<ItemCell>(costume);
            Settle();
            Click(page.optionButton5);
            Settle();
        }
        // The back key only leads back to the slots, and what was picked stays picked.
        Choose<EquipCategoryCell>("Legs");
        Settle();
        Press(KeyCode.Escape, 0.1);
        Settle();
        // Both picks reach the bag through this one button; the tail was never picked and so has
        // to remain in the wardrobe.
        Click(page.optionButton3);
        Until(() => Count(Coat) == 1 && Count(Boat) == 1, "both costumes", seconds: 5);
        Assert.Equal([Tail], Stored(InventoryType.AVATAR_GARAGE));
        Leave();

        Choose<Button>("Put away and take out");
        var trade = Window<ItemTradeListContentView>();
        // Single fails unless exactly one cell is listed, which holds because only the tail is
        // still stored.
        Click(trade.right.itemList.dispAreaCellDic.Values.Single());
        Choose<Button>("Take out");
        Until(() => Count(Tail) == 1, "the tail", seconds: 5);
        // The bag's side lists more than one costume by now, so the coat is found by its number.
        Click(trade.left.itemList.dispAreaCellDic.Values.Single(cell => cell.Item.itemNo == Coat));
        Choose<Button>("Put into the wardrobe");
        // The pattern matches only a list with the coat as its one element, so it also proves that
        // the tail has left the wardrobe.
        Until(() => Stored(InventoryType.AVATAR_GARAGE) is [Coat], "the coat to be away", seconds: 5);
        Leave();
        Leave();
        Until(() => IsFree, "the street");
    }

    [Fact]
    public void OldCostumesCanBeRecycledIntoTokenOrNewCostume()
    {
        EnterField();
        foreach (var costume in (int[])[Coat, Boat, Ears, Balloon, Tail])
            Give(costume, 1);
        Visit("Ravel", hasMenu: false);
        Choose<Toggle>("Recycle costumes");
        Choose<Button>("Choose costumes");
        var page = Window<ItemSellContentView>();
        // Nothing is chosen yet, so the exchange must still be locked.
        Assert.False(page.buyButton.Interactable);
        foreach (var name in (string[])["Paper boat", "Faithful balloon", "Ashfox tail"])
        {
            Click(page.left.itemList.dispAreaCellDic.Values.First(cell => cell.Data!.name.Contains(name)));
            Settle();
            Choose<Button>("Choose");
        }
        Click(page.buyButton);
        AnswerYes();
        // Three costumes make one button; the coat and the ears stay in the bag for the second
        // half.
        Until(() => Count(GoldenButton) == 1, "a golden button", seconds: 5);
        Settle();
        Leave();

        // With this new boat the bag again holds three costumes: coat, ears and boat.
        Give(Boat, 1);
        Choose<Toggle>("Remake costumes");
        Choose<Button>("Make");
        var remake = Window<AvatarRecycle2BaseSelectContentView>();
        Click(remake.decideButton);
        // The remake opens its own selection window, so the variable has to be set again before
        // its cells and button are used.
        page = Window<ItemSellContentView>();
        // Chooses the first listed costume until the button unlocks, so the number needed is not
        // fixed here. If the list ran empty first, First would throw and end the test.
        while (!page.buyButton.Interactable)
        {
            Click(page.left.itemList.dispAreaCellDic.Values.First());
            Settle();
            Choose<Button>("Choose");
        }
        Click(page.buyButton);
        AnswerYes();
        Until(() => Count(Moonlit) == 1, "the moonlit coat", seconds: 5);
        // All three remaining costumes must be used up; balloon and tail already went into the
        // golden button.
        Assert.Equal((0, 0, 0), (Count(Coat), Count(Boat), Count(Ears)));
    }

    /// <summary>
    /// A part of the name is enough. A cell without data gives null, which "is true" turns into
    /// false.
    /// </summary>
    static bool IsOffered(string name) => Scenes.FindComponents<ItemCell>().Exists(cell => cell.Object.ActiveInHierarchy && cell.Data?.name.Contains(name) is true);

    /// <summary>
    /// Reads the server's own record of the character's items instead of what a window shows, so it
    /// needs the player to be present on the server.
    /// </summary>
    int[] Stored(InventoryType place) => [.. Server.Items.In((int)place, OnServer!.Character).Select(item => item.No)];
}
