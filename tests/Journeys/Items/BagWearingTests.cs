/*
 * Drives the bag window through equip, take-off and use commands, and checks the outcome on the
 * server's character as well as in the client's list. A test first prepares the character by level
 * and by items given on the server, then opens the bag, picks a command by its button text and
 * waits until the server shows the effect. Client and server change at different moments, so a
 * wait has to stand between a command and a check that depends on it. Worn gear that a test writes
 * straight into the server's character is in place before the bag opens.
 */
using GELM;
using static EquipListResponsePacket;

/// <summary>Players can equip gear and drink tea directly from the bag.</summary>
public sealed class BagWearingTests : BagJourney
{
    const int Lamp = 6038542, EmberRing = 3040021, Hat = 3010021, Shield = 3062121, Tea = 1010027, Parcel = 101010201,
        Loop = 1019011, Ring = 3040011, PostRing = 3040211, Charm = 3040041, Rune = 3048011;

    /// <summary>
    /// Looks the view up on each use, so the result follows the window that is open now. Without an
    /// open bag the lookup yields null and the access throws.
    /// </summary>
    static ItemList Things => Scenes.FindComponent<ItemListContentView>()!.itemList;

    /// <summary>
    /// Goes from the selected entry's unique number back to its item number, because tests know
    /// items by kind and not by the number of a single pile.
    /// </summary>
    int ChosenThing => Things.GetItem(Things.selectingCellItemUniqueNo).itemNo;

    /// <summary>
    /// Takes the first leader row of this kind and scrolls to its unique number. The item must
    /// already be in the list, otherwise Find returns null and the call throws.
    /// </summary>
    static void ScrollTo(int item) => Things.SetScrollValue(Things.leaderItemList.Find(row => row.item.itemNo == item)!.item.itemUniqueNo);

    /// <summary>
    /// Answers the confirmation twice: "no" must leave the lamp in the bag, and "yes" makes it
    /// disappear altogether, so the count goes from 1 to 0 instead of the lamp merely coming off.
    /// </summary>
    [Fact]
    public void TakingOffRentedItemRequiresConfirmation()
    {
        EnterField();
        GrowTo(18);
        Give(Lamp, 1);
        OpenBag();
        Command(Lamp, "Put on");
        Until(() => OnServer!.Character.Worn.ContainsKey(EquipParts.Jewel), "the lamp", seconds: 5);
        Command(Lamp, "Take off");
        Click(Dialog<YesNoDialog>().Object.FindDeep("noButton")!.Get<Button>()!);
        Settle();
        Assert.Equal(1, Count(Lamp));
        Command(Lamp, "Take off");
        AnswerYes();
        Until(() => Count(Lamp) == 0, "an empty place", seconds: 5);
        Leave();
    }

    /// <summary>
    /// Marks the ring for the case on the server before the bag opens, so that the window starts
    /// with a ring that is in the case but not worn. Success shows in the ring's marks becoming
    /// empty.
    /// </summary>
    [Fact]
    public void ItemInCaseCanBeTakenOutFromBag()
    {
        EnterField();
        GrowTo(8);
        Give(EmberRing, 1);
        var ring = Server.Items.In((int)InventoryType.BAG, OnServer!.Character).Single(item => item.No == EmberRing);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, StatusCase.Elements.Mark(OnServer, ring.Uid, 0));
        OpenBag();
        Command(EmberRing, "Take off");
        Until(() => ring.Marks.Count == 0, "a ring that counts no more", seconds: 5);
        Assert.Empty(Messages);
    }

    [Fact]
    public void CaseOnlyItemCanBePutIntoCaseFromBag()
    {
        EnterField();
        GrowTo(8);
        Give(Charm, 1);
        OpenBag();
        Command(Charm, "Put into its case");
        // The charm never appears among the worn gear here; the sleep resistance that it adds to
        // the character's bonuses is the proof that it works from its case.
        Until(() => OnServer!.Bonuses.addSleepResistRate > 0, "protection", seconds: 5);
        Assert.Empty(Messages);
    }

    [Fact]
    public void CaseUnlockedByLevelUpCanBeUsedFromOpenBag()
    {
        EnterField();
        GrowTo(7);
        Give(Charm, 1);
        OpenBag();
        // The level rises from 7 to 8 while the bag is already open. Opening the bag after this
        // step would no longer test whether the open window takes in the new level.
        GrowTo(8);
        Pass(8);
        Command(Charm, "Put into its case");
        Until(() => OnServer!.Bonuses.addSleepResistRate > 0, "protection", seconds: 5);
    }

    [Fact]
    public void DoubleClickOnEquipButtonLeavesItemEquipped()
    {
        EnterField();
        Give(Hat, 1);
        OpenBag();
        Click(Things.dispAreaCellDic.Values.First(cell => cell.Item.itemNo == Hat));
        Settle();
        Click(Wearing());
        // A short pause instead of a full settle, so that the second click follows closely on the
        // first.
        Pass(0.3);
        Click(Wearing());
        Settle();
        Assert.Contains(EquipParts.Head, OnServer!.Character.Worn.Keys);

        // Searches again for each click, because the first click can turn "Put on" into "Take off"
        // or replace the button. Single throws unless exactly one active button has either text.
        Button Wearing() => Scenes.FindComponent<ItemListContentView>()!.chosen.ButtonArea.GetAllBelow<Button>(withInactive: false)
            .Single(button => button.Object.GetBelow<Text>()!.Value is "Put on" or "Take off");
    }

    [Fact]
    public void NewAccessoryUsesNewlyUnlockedSlot()
    {
        EnterField();
        GrowTo(4);
        Give(Ring, 3);
        // The three rings must come as separate items with their own unique numbers, since the
        // next step fills one slot with each of them.
        long[] rings = [.. Server.Items.In((int)InventoryType.BAG, OnServer!.Character).Where(item => item.No == Ring).Select(item => item.Uid)];
        var worn = OnServer.Character.Worn;
        (worn[EquipParts.Accessory1], worn[EquipParts.Accessory2], worn[EquipParts.Accessory3]) = (rings[0], rings[1], rings[2]);
        // The loop comes after all three accessory slots are filled. Using it consumes it, and the
        // next ring must then go into the fourth slot instead of pushing out one of the first
        // three.
        Give(Loop, 1);
        Give(PostRing, 1);
        OpenBag();
        ScrollTo(Loop);
        Command(Loop, "Use");
        AnswerYes();
        Until(() => Count(Loop) == 0, "a loop in its place", seconds: 5);
        Settle();
        ScrollTo(PostRing);
        Command(PostRing, "Put on");
        Until(() => worn.ContainsKey(EquipParts.Accessory4), "a fourth one", seconds: 5);
        // Compares unique numbers and not item numbers, as three equal rings could otherwise
        // change places unnoticed.
        Assert.Equal(rings, new[] { worn[EquipParts.Accessory1], worn[EquipParts.Accessory2], worn[EquipParts.Accessory3] });
    }

    [Fact]
    public void RuneGoesIntoCaseWithoutReplacingWornRing()
    {
        EnterField();
        GrowTo(8);
        Give(Ring, 3);
        // Fills the three accessory slots by hand, so that a rune treated as an ordinary accessory
        // would have to replace a ring and change the final comparison.
        long[] rings = [.. Server.Items.In((int)InventoryType.BAG, OnServer!.Character).Where(item => item.No == Ring).Select(item => item.Uid)];
        var worn = OnServer.Character.Worn;
        (worn[EquipParts.Accessory1], worn[EquipParts.Accessory2], worn[EquipParts.Accessory3]) = (rings[0], rings[1], rings[2]);
        Give(Rune, 1);
        OpenBag();
        ScrollTo(Rune);
        Command(Rune, "Put on");
        Until(() => Server.Items.Marked(OnServer.Character).Any(item => item.No == Rune), "the rune in its case", seconds: 5);
        Assert.Equal(rings, new[] { worn[EquipParts.Accessory1], worn[EquipParts.Accessory2], worn[EquipParts.Accessory3] });
    }

    [Fact]
    public void EquippingShieldWithoutWeaponShowsReason()
    {
        EnterField();
        OnServer!.Character.Job = 2;
        // Empties the right hand on the server, which is the condition that the expected message
        // names.
        OnServer.Character.Worn.Remove(EquipParts.Right);
        GrowTo(18);
        Give(Shield, 1);
        OpenBag();
        Command(Shield, "Put on");
        // The count must be exactly one, so a message from an earlier step would make this wait
        // fail.
        Until(() => Messages.Count == 1, "a word", seconds: 5);
        Assert.Contains("Your right hand needs a weapon first.", Messages[0]);
    }

    [Fact]
    public void UsedItemStaysSelectedInBag()
    {
        EnterField();
        // Fills the list with up to 40 kinds of stackable goods, two of each, so that it is long
        // enough to scroll. A list that fits the window could not show whether the position is
        // kept.
        foreach (var kind in Server.Tables.itemData.values.Where(kind => kind is { isSale: not 0, maxStack: > 1 }).Take(40))
            Give(kind.itemNo, 2);
        Give(Hat, 1);
        OpenBag();
        Things.SelectItem(Things.leaderItemList.Find(row => row.item.itemNo == Hat)!.item.itemUniqueNo, true);
        Things.SetScrollValue(Things.selectingCellItemUniqueNo);
        Settle();
        // Taken after the list has settled on the hat, because scrolling that is still under way
        // would give a wrong starting point.
        var before = Things.scrollRect.VerticalNormalizedPosition;
        Command(Hat, "Put on");
        Until(() => OnServer!.Character.Worn.ContainsKey(EquipParts.Head), "the hat", seconds: 5);
        Settle();
        Assert.Equal(before, Things.scrollRect.VerticalNormalizedPosition, 0.01f);
        // The hat stays selected after it was equipped. The Enter key must act on the hat, not on another item or on the button that
        // replaced the previous one.
        Press(KeyCode.Return, 0.1);
        Settle();
        Assert.Equal(Hat, ChosenThing);
        Assert.Null(Scenes.FindComponent<SelectValueDialog>());

        // Tea is drunk without a confirmation dialog, and the next cup stays selected.
        Things.SelectItem(Things.leaderItemList.Find(row => row.item.itemNo == Tea)!.item.itemUniqueNo, true);
        Things.SetScrollValue(Things.selectingCellItemUniqueNo);
        Settle();
        OnServer!.Hurt(OnServer.Hp / 2, Clock.Now);
        // The server's wound has to reach the client before the tea is used; the wait below ends
        // when the client no longer sees full health.
        OnServer.ShowStatus();
        Until(() => !Own.isHPMax, "the wound", seconds: 5);
        var (cups, place) = (Count(Tea), Things.scrollRect.VerticalNormalizedPosition);
        Command(Tea, "Use");
        Until(() => Count(Tea) == cups - 1, "a drink", seconds: 5);
        Settle();
        Assert.Equal((Tea, place), (ChosenThing, Things.scrollRect.VerticalNormalizedPosition));
    }

    [Fact]
    public void ShortcutBarCountsPotionsUsedWhileBagIsOpen()
    {
        EnterField();
        var tea = ShortCutManager.m_inst!.normalShortcut.items.Single(item => item.element.itemNo == Tea);
        var count = tea.amount;
        OpenBag();
        OnServer!.Hurt(OnServer.Hp / 2, Clock.Now);
        // Drinks a cup of tea in the same way as auto-play.
        ShortCutManager.m_inst.ItemUse(tea.uid, tea.element, null);
        Until(() => Count(Tea) == count - 1, "a draught", seconds: 5);
        Leave();
        Settle();
        // Checked after the bag is closed: the bar must have kept count of a cup that was drunk
        // while the window covered it.
        Assert.Equal(count - 1, tea.amount);
    }

    [Fact]
    public void UnpackedPotionsAreImmediatelyCountedOnShortcutBar()
    {
        EnterField();
        Give(Parcel, 1);
        var tea = ShortCutManager.m_inst!.normalShortcut.items.Single(item => item.element.itemNo == Tea);
        var count = Count(Tea);
        OpenBag();
        Command(Parcel, "Use");
        AnswerYes();
        // Auto-play continues while the bag is open.
        Until(() => Count(Tea) > count && tea.amount == Count(Tea), "tea for auto-play", seconds: 5);
    }
}
