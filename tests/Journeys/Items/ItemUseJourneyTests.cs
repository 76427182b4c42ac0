/*
 * Uses items from the open bag and follows them from the client's list to the server's bag, for a
 * ferry fare, a drink and parcels opened by the pile. The tests select an item by its number,
 * press its "Use" button, answer any dialog, and wait for the outcome. Items are given before the
 * bag opens, and a wound is sent to the client before tea is used, since the client refuses it at
 * full health. Parcels in large numbers are opened by a task of the bag controller that runs on
 * while the test acts.
 */
using GELM.Transport;

/// <summary>Items in the bag can be compared with worn gear, drunk, opened, and used to pay for the ferry.</summary>
public sealed class ItemUseJourneyTests : BagJourney
{
    const int Tea = 1010027, Parcel = 101010201, Blade = 2010011, Dagger = 2010021, FerryKnot = 6038551, EmberSteps = 10102;

    static ItemListContentView Page => Scenes.FindComponent<ItemListContentView>()!;

    /// <summary>
    /// Selects the first pile of this kind. It waits for the client's list first, because an item
    /// given on the server may not be listed yet.
    /// </summary>
    void Choose(int item)
    {
        Until(() => Page.itemList.GetItems(item).Count > 0, "the item", seconds: 5);
        Page.itemList.SelectItem(Page.itemList.GetItems(item)[0].itemUniqueNo, true);
        Settle();
    }

    void Use()
    {
        // Passes over inactive and destroyed buttons, since the button area may still hold those
        // of the previous selection. Single then throws if "Use" is missing or appears twice.
        Click(Page.chosen.ButtonArea.GetAllBelow<Button>(withInactive: false).Single(button => button.Exists() && button.Object.GetBelow<Text>()!.Value == "Use"));
        Settle();
    }

    [Fact]
    public void TravelItemPaysForFerry()
    {
        EnterField();
        OnServer!.Character.Level = 14;
        // With no gold at all, the fare can be paid only with the travel item.
        OnServer.Character.Money = 0;
        foreach (var quest in Enumerable.Range(1, 12))
            OnServer.Character.DoneQuests[quest] = new(2026, 1, 1);
        OnServer.ShowStatus();
        Give(FerryKnot, 2);
        OpenBag();
        Choose(FerryKnot);
        Use();
        Until(() => Scenes.FindComponents<TransportListCell>().Count > 1, "the destinations", seconds: 5);
        // Players who close the list of ferry destinations return to their bag.
        Press(KeyCode.Escape, 0.1);
        Settle();
        Assert.False(UIManager.MainUIVisible);
        Use();
        Until(() => Scenes.FindComponents<TransportListCell>().Count > 1, "the destinations again", seconds: 5);
        Settle();
        Click(Scenes.FindComponents<TransportListCell>().Single(cell => cell.fieldElement.field_no == EmberSteps));
        AnswerYes();
        Until(() => Net.channelFieldNo == EmberSteps && IsPlaying, "the Ember Steps");
        // One of two knots is left, although "Use" was pressed twice: opening the list and closing
        // it again costs nothing, only the journey does.
        Assert.Equal(1, Count(FerryKnot));
    }

    [Fact]
    public void PotionsAndItemBoxesCanBeUsedFromBag()
    {
        EnterField();
        Give(Parcel, 3);
        Give(Dagger, 1);
        OpenBag();

        // The dagger's description compares it with the blade that the character wears.
        Choose(Dagger);
        var own = Server.Tables.itemData.Find(Blade)!;
        var other = Server.Tables.itemData.Find(Dagger)!;
        // The text shows the dagger's attack and its lead over the worn blade. With 12 against 10
        // it would read "12 (+2)".
        Until(() => Page.chosen.DescriptionText.Value.Contains($"ATK:<color=aqua>{other.atkToPlayer} (+{other.atkToPlayer - own.atkToPlayer})</color>"),
            "the better value", seconds: 5);
        Assert.Contains($"<color=red>{other.equipLv}</color>", Page.chosen.DescriptionText.Value);

        // A character with full health cannot drink tea.
        var tea = Count(Tea);
        Choose(Tea);
        Use();
        Assert.Null(Scenes.FindComponent<YesNoDialog>());

        OnServer!.Hurt(OnServer.Hp / 2, Clock.Now);
        OnServer.ShowStatus();
        Until(() => !Own.isHPMax, "the wound", seconds: 5);
        var hp = OnServer.Hp;
        Use();
        // The server's count and the client's list must agree. The pattern also demands that the
        // list holds the tea as a single pile.
        Until(() => Count(Tea) == tea - 1 && OnServer.Hp > hp && Page.itemList.GetItems(Tea) is [{ itemCount: var left }] && left == tea - 1, "a draught", seconds: 10);
        Settle();

        Choose(Parcel);
        Use();
        var dialog = Dialog<CountInputDialogWithItem>();
        dialog.countInput.nowCount = 2;
        Click(dialog.Object.FindDeep("yesButton")!.Get<Button>()!);
        Until(() => Count(Parcel) == 1 && Page.itemList.GetItems(Parcel) is [{ itemCount: 1 }], "two open parcels", seconds: 10);
        // The count dates from before the drink, so the two parcels must have brought at least two
        // cups to exceed it.
        Assert.True(Count(Tea) > tea);
        Assert.Contains(Messages, message => message.Contains("bundle x 2.\n\nDew"));
    }

    [Fact]
    public void TappedNoticeWaitsUntilAllBoxesAreOpened()
    {
        EnterField();
        // So many parcels keep the task busy long enough for the notice to be tapped while it is
        // still running.
        Give(Parcel, 150);
        OpenBag();
        Invite("Suli").Send(new PartyInviteAskRequest(Own.playerNo, ""));
        Until(() => Scenes.FindComponent<ApplyMessage>() is not null, "a notice", seconds: 20);
        Pass(1);
        var bag = Scenes.FindComponent<ItemBagController>()!;
        bag.StartTask(bag.ItemFullUseTask(Parcel));
        AnswerYes();
        // The dialog in focus shows that the opening is under way. A tap before this point would
        // not test the waiting.
        Until(() => CanvasManager.instance.focusedUIPanel is OkManualDialog, "the work", seconds: 5);
        Click(Scenes.FindComponent<ApplyMessage>()!.Object.GetAllBelow<Button>()[0]);
        // Confirms that parcels were still left at the tap; otherwise the test would prove nothing
        // about waiting.
        Assert.NotEqual(0, Count(Parcel));
        Until(() => Messages.Exists(message => message.Contains("bundle x 150.")), "the last parcel", seconds: 20);
        Window<GELM.ApplyCheckContentView>();
    }

    [Fact]
    public void ItemBoxesInBagAndStorageCanBeOpenedTogether()
    {
        EnterField();
        Give(Parcel, 5);
        var pile = Server.Items.In((int)InventoryType.BAG, OnServer!.Character).Find(item => item.No == Parcel)!;
        // Splits the five parcels into two in the bag and three in the storage. The message about
        // five at the end is possible only if both places were emptied.
        Server.Database.Transact(() => OnServer.Bag.Carry(pile, 3, InventoryType.GARAGE));
        var tea = Count(Tea);
        OpenBag();
        var bag = Scenes.FindComponent<ItemBagController>()!;
        var run = bag.StartTask(bag.ItemFullUseTask(Parcel));
        AnswerYes();
        Until(() => run.IsDone, "the last parcel", seconds: 20);
        // A task that ends with an error is done as well, so the error is checked separately.
        Assert.Null(run.Error);
        Assert.Contains(Messages, message => message.Contains("bundle x 5."));
        Assert.Equal(0, Count(Parcel));
        // The tea from the parcels was put into the storage, and the amount of tea in the bag has not changed.
        Assert.Equal(tea, Count(Tea));
        Assert.Contains(Server.Items.In((int)InventoryType.GARAGE, OnServer.Character), item => item.No == Tea && item.Count > 0);
        Assert.DoesNotContain(Server.Items.In((int)InventoryType.GARAGE, OnServer.Character), item => item.No == Parcel);
    }
}
