/// <summary>The NPC Ferrule makes gear from dungeon materials. This gear is worn in special slots that fit no other gear.</summary>
public sealed class DungeonCraftingJourneyTests : BagJourney
{
    const int Underloom = 10003, Eye = 6021003;

    [Fact]
    public void DungeonMaterialsCanBeMadeIntoWearableEquipment()
    {
        (string category, string name, int item)[] pieces =
            [("Bracelets", "Bracelet of the eye", 3062103), ("Anklets", "Anklet of the eye", 3062113), ("Shields", "Moon shield", 3062122), ("Crowns", "Crown of the third row", 3062141)];
        EnterField();
        OnServer!.Character.Job = 2;
        GrowTo(30);
        // The 34 eyes and the 430,000 gold below are exactly what the four pieces cost together.
        // Both must end at zero, so a changed recipe needs changed amounts here.
        Give(Eye, 34);
        OnServer.Character.Money = 430_000;
        // Moves the character on the server without a walk. The wait that follows is needed
        // because the client still has to load the field.
        Travel.Send(OnServer, Places.At(Server, Underloom, 0));
        Until(() => Net.channelFieldNo == Underloom && IsPlaying, "the Underloom");

        Visit("Ferrule", hasMenu: false);
        foreach (var (category, name, item) in pieces)
        {
            Choose<Toggle>(category);
            Choose<Toggle>(name);
            Click(Window<RecipeCategoryContentView>().createButton);
            AnswerYes();
            // Waits for each piece before the next is chosen, so that a craft that fails is
            // reported under its own name.
            Until(() => Count(item) == 1, name, seconds: 5);
        }
        Assert.Equal((0, 0L), (Count(Eye), OnServer.Character.Money));
        Settle();
        Leave();

        // Measured before anything is put on, as the starting point for the gain checked at the
        // end.
        var power = Own.playerStatus.Inspection;
        OpenBag();
        foreach (var (_, name, item) in pieces)
        {
            // Selects the item through the list, because it may be below the visible part.
            Window<ItemListContentView>().itemList.SelectItem(Server.Items.In((int)InventoryType.BAG, OnServer.Character).Single(piece => piece.No == item).Uid, true);
            Settle();
            Choose<Button>("Put on");
            // Worn gear is stored as unique numbers, so each one is looked up to learn its kind. A
            // number that finds no item counts as no match.
            Until(() => OnServer.Character.Worn.Values.Any(uid => Server.Items.Find(OnServer.Character, uid)?.No == item), $"{name}, worn", seconds: 5);
        }
        Leave();
        Until(() => UIManager.MainUIVisible && Own.playerStatus.Inspection > power, "the strength that they give", seconds: 10);
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void CraftingWarnsIfJobCannotWearItem()
    {
        EnterField();
        OnServer!.Character.Job = 3;
        GrowTo(30);
        Give(Eye, 8);
        OnServer.Character.Money = 60_000;
        Travel.Send(OnServer, Places.At(Server, Underloom, 0));
        Until(() => Net.channelFieldNo == Underloom && IsPlaying, "the Underloom");
        Visit("Ferrule", hasMenu: false);
        Choose<Toggle>("Shields");
        Choose<Toggle>("Moon shield");
        Click(Window<RecipeCategoryContentView>().createButton);
        // The warning has to appear in the confirmation, before anything is made. The question
        // stays unanswered, so no materials are spent.
        Assert.Contains(StringTable.CannotBeWorn, Dialog<YesNoDialog>().messageText.Value);
    }
}
