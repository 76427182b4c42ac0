/*
 * Plays through the bag window of a client connected to a local server: slots are opened in the
 * worn blade, beads and elements go in and come out, and an early coat is put on. A test first
 * prepares stock with Give, or changes a server item and saves it, before the window that shows it
 * is opened. Command then picks an action on an item by number and label, and Until waits for the
 * server's item and the list on screen to reach the expected state. The order of steps matters, as
 * they spend a small stock.
 */
using GELM;
using GELM.EquipExtractAttribute;
using static EquipListResponsePacket;

/// <summary>Players can open slots in gear, insert beads and add elements, all from the bag.</summary>
public sealed class SlotJourneyTests : BagJourney
{
    const int Blade = 2010011, Eyelet = 4041011, Pearl = 1042011, Awl = 1041011, Tongs = 1041021,
        TideStone = 1043012, TideSpark = 1043022, Hum = 4041031, SleepingBell = 1042101;

    /// <summary>
    /// Several lists can be active while a selection window lies over the bag, and the last one is
    /// taken. The search runs again at every use, so a condition inside Until follows the windows
    /// as they open and close; with no active list, Last throws.
    /// </summary>
    static ItemListContentView Page => Scenes.FindComponents<ItemListContentView>().Last(page => page.Object.ActiveInHierarchy);

    Character Me => OnServer!.Character;
    /// <summary>
    /// Goes from the unique number stored for the right hand to the item itself, anew at every use.
    /// The hand must not be empty.
    /// </summary>
    LocalServer.Item Worn => Server.Items.Find(Me, Me.Worn[EquipParts.Right])!;

    [Fact]
    public void BeadInWeaponSlotRaisesAttackUntilRemoved()
    {
        EnterField();
        // One eyelet pays for opening the slot and one for taking the bead out, so the count goes
        // from 2 to 1 to 0.
        Give(Eyelet, 2);
        Give(Pearl, 1);
        var attack = OnServer!.Status.inAtkToMob;
        OpenBag();
        Command(Blade, "Open a slot");
        Click(Dialog<CountInputDialog>().Object.FindDeep("yesButton")!.Get<Button>()!);
        Until(() => Worn.OpenSlots == 1 && Page.itemList.GetItems(Eyelet) is [{ itemCount: 1 }], "an open slot", seconds: 5);

        Command(Blade, "Set a bead in");
        Window<EquipSlotItemAttachController>();
        Command(Pearl, "Set a bead in");
        AnswerYes();
        // An empty list would also hold no pearls, so the wait asks for more than two items as
        // well and ends only when the list is filled again.
        Until(() => OnServer.Status.inAtkToMob == attack + 4 && Page.itemList.GetItems(Pearl).Count == 0
            && Page.itemList.displayItemUniqueNoCount > 2, "a stronger blade", seconds: 5);

        Command(Blade, "Take a bead out");
        Window<DetachSoulController>();
        Command(Pearl, "Take a bead out");
        AnswerYes();
        Until(() => OnServer.Status.inAtkToMob == attack && Page.itemList.GetItems(Pearl).Count == 1 && Page.itemList.GetItems(Eyelet).Count == 0,
            "the bead in the bag", seconds: 5);
        Leave();
        Until(() => IsFree, "the street", seconds: 5);
    }

    [Fact]
    public void UsingSlotToolItemOrBeadOffersSuitableEquipment()
    {
        EnterField();
        Give(Awl, 1);
        Give(Pearl, 1);
        Give(Tongs, 1);
        OpenBag();
        Command(Tongs, "Use");
        Until(() => Messages.Count == 1, "a word about empty slots", seconds: 5);
        Command(Awl, "Use");
        Window<SlotUnLockController>();
        Command(Blade, "Open a slot");
        AnswerYes();
        Until(() => Worn.OpenSlots == 1 && Page.itemList.GetItems(Awl).Count == 0 && Page.itemList.GetItems(Pearl).Count == 1, "an open slot", seconds: 5);
        Command(Pearl, "Use");
        Window<SlotItemAttachController>();
        Command(Blade, "Set a bead in");
        AnswerYes();
        // The list pattern demands exactly one slot with the pearl in it. After the removal it is
        // [null]: the slot stays open, with nothing inside.
        Until(() => Worn.Slots is [{ No: Pearl }] && Page.itemList.GetItems(Pearl).Count == 0, "the bead in the blade", seconds: 5);
        Command(Tongs, "Use");
        Window<SlotDetachController>();
        Command(Blade, "Take a bead out");
        Window<SelectDetachSoulController>();
        Command(Pearl, "Take a bead out");
        AnswerYes();
        Until(() => Worn.Slots is [null] && Page.itemList.GetItems(Pearl).Count == 1 && Page.itemList.GetItems(Tongs).Count == 0, "the bead in the bag", seconds: 5);
        Leave();
    }

    [Fact]
    public void ElementOfEquippedWeaponCanBeBoostedTemporarily()
    {
        EnterField();
        var blade = Worn;
        // The blade gets a base element on the server before the bag opens. The spark later
        // appears in ElementStone, while this value sits in ElementItem.
        blade.ElementItem = TideStone;
        Server.Items.Save(blade);
        Give(TideSpark, 2);
        OpenBag();
        Command(Blade, "Raise element");
        Window<EquipElementStrengtheningController>();
        Command(TideSpark, "Raise element");
        AnswerYes();
        Until(() => Worn.ElementStone == TideSpark && Page.itemList.GetItems(TideSpark) is [{ itemCount: 1 }], "a stronger element", seconds: 5);
        Page.itemList.SelectItem(blade.Uid, true);
        // Seconds run on while the test waits, so the text is compared only up to the minutes.
        Until(() => Page.chosen.DescriptionText.Value.Contains("0:29:"), "the minutes that it lasts", seconds: 5);
        Command(TideSpark, "Use");
        Window<EquipElementStrengtheningController>();
        Command(Blade, "Raise element");
        AnswerYes();
        Until(() => Page.itemList.GetItems(TideSpark).Count == 0 && Page.itemList.displayItemUniqueNoCount > 2, "the last spark", seconds: 5);
        Leave();
    }

    [Fact]
    public void PermanentElementShowsNoRemainingTime()
    {
        const int DeepTideStone = 1043032;
        EnterField();
        var blade = Worn;
        blade.ElementItem = DeepTideStone;
        Server.Items.Save(blade);
        OpenBag();
        Page.itemList.SelectItem(blade.Uid, true);
        // The star text proves that the description has been filled. Without this wait, the check
        // for a missing time would also pass on an empty text.
        Until(() => Page.chosen.DescriptionText.Value.Contains("★3"), "its element", seconds: 5);
        Settle();
        Assert.DoesNotContain("Time left", Page.chosen.DescriptionText.Value);
        Leave();
    }

    [Fact]
    public void BeadInsideWeaponGainsLevelsFromMaterials()
    {
        EnterField();
        var blade = Worn;
        blade.OpenSlots = 1;
        blade.Slots = [new(SleepingBell, 9999)];
        Server.Items.Save(blade);
        Give(Hum, 5);
        OpenBag();
        Command(Blade, "Let a bead grow");
        var page = Window<ItemUpgradeContentView>();
        Click(page.left.itemList.dispAreaCellDic.Values.Single(cell => cell.Item.itemNo == Hum));
        Settle();
        // One press of Add moves the whole stack of five from the left list to the right one,
        // where the preview is worked out before anything is spent.
        Choose<Button>("Add");
        Until(() => page.right.itemList.GetItems(Hum) is [{ itemCount: 5 }], "all five", seconds: 5);
        Assert.Equal("Grown to level 0 (0%) → <color=#00ff00>level 1 (75%)</color>", page.currentLevelText.Value);
        Click(page.UpgradeButton);
        AnswerYes();
        // The 60 points kept at level 1 fit the 75% promised above, as 60 of 80. The upgrade
        // window closes by itself, so one Leave is enough for the bag.
        Until(() => Worn.Slots is [{ OrbLevel: 1, OrbExp: 60 }] && !page.Exists() && Page.itemList.GetItems(Hum).Count == 0, "a larger bead", seconds: 10);
        Leave();
    }

    [Fact]
    public void ElementStoneCanBeRemovedFromWeaponByNpc()
    {
        EnterField();
        var blade = Worn;
        blade.ElementItem = TideStone;
        Server.Items.Save(blade);
        Visit("Garnet", hasMenu: false);
        Window<ExtractAttributeTargetSelectWindowController>();
        Command(Blade, "Take it out");
        AnswerYes();
        Until(() => Worn.ElementItem == 0 && Messages.Contains("Back in your bag: Tide stone") && IsFree, "the street, with a plain blade", seconds: 5);
    }

    [Fact]
    public void RiftStoneLetsBeginnerWearHigherLevelArmour()
    {
        const int RiftStone = 4030021;
        EnterField();
        var coat = Server.Tables.itemData.values.First(item => item is { isTop: true, equipLv: > 1 } && item.equipJobIds.Contains(Me.Job));
        Give(coat.itemNo, 1);
        // Wearing the coat early costs as many stones as its itemLv, and the spare one shows that
        // no more are taken: for an itemLv of 5, 6 are given and 1 remains.
        Give(RiftStone, coat.itemLv + 1);
        OpenBag();
        Command(coat.itemNo, "Wear it early");
        AnswerYes();
        Until(() => Count(RiftStone) == 1 && Page.itemList.GetItems(RiftStone) is [{ itemCount: 1 }], "a coat that fits", seconds: 5);
        Command(coat.itemNo, "Put on");
        Until(() => Server.Tables.itemData.Find(Server.Items.Find(Me, Me.Worn[EquipParts.Top])!.No) == coat, "the coat", seconds: 5);
        Leave();
    }

    // Usually, opening a slot in gear uses up eyelets. This test uses game data in which it requires tools instead.
    [Fact]
    public void WeaponSlotCanBeOpenedAndItsBeadRemovedWithToolItems()
    {
        EnterField();
        Set("EnableFunctionalItemsAggregate", "false");
        Give(Awl, 2);
        Give(Tongs, 1);
        Give(Pearl, 1);
        OpenBag();
        Command(Blade, "Open a slot");
        Window<EquipSlotUnLockController>();
        Command(Awl, "Open a slot");
        AnswerYes();
        Until(() => Worn.OpenSlots == 1 && Page.itemList.GetItems(Awl) is [{ itemCount: 1 }], "an open slot", seconds: 5);
        Command(Blade, "Set a bead in");
        Command(Pearl, "Set a bead in");
        AnswerYes();
        Until(() => Worn.Slots is [{ No: Pearl }] && Page.itemList.displayItemUniqueNoCount > 2, "the bead in the blade", seconds: 5);
        Command(Blade, "Take a bead out");
        Window<EquipSlotDetachController>();
        // Removal takes two choices here, first the tool that is spent and then the bead that
        // comes out.
        Command(Tongs, "Take a bead out");
        Window<SelectDetachSoulController>();
        Command(Pearl, "Take a bead out");
        AnswerYes();
        Until(() => Worn.Slots is [null] && Page.itemList.GetItems(Pearl).Count == 1 && Page.itemList.GetItems(Tongs).Count == 0, "the bead in the bag", seconds: 5);
        Leave();
    }

    [Fact]
    public void AwakeningAndRefinementCanBeExtractedFromWeapon()
    {
        EnterField();
        Set("EnableSplitEquipSpecialUpgrade", "true");
        var blade = Worn;
        blade.Arousals = 2;
        blade.RefineLevel = 1;
        Server.Items.Save(blade);
        Visit("Garnet");
        Choose<Button>("Take growth out");
        Window<ExtractUpgradeOrbWindowController>();
        Command(Blade, "Take it out");
        AnswerYes();
        // Both values are cleared in one go, and a single message reports them; the count of 1 is
        // the base for the 2 expected below.
        Until(() => Worn is { Arousals: 0, RefineLevel: 0 } && Messages.Count == 1, "a plain blade", seconds: 5);
        Assert.Equal("This is what happened:\nThe awakening came out.\nThe refining came out.", Messages[0]);
        Leave();
        Choose<Button>("Take an element out");
        Until(() => Messages.Count == 2, "a word about where elements come from", seconds: 5);
        Settle();
        Dialog<MenuWindowBase>().CallClose();
        Until(() => IsFree, "the street", seconds: 5);
    }
}
