/*
 * Takes weapons and case items through the smith's improvements and compares prices, materials and
 * levels on the server with what the windows show. Begin prepares the character and an awakened
 * blade, Visit opens the smith's menu, and Work picks an improvement and the blade for it. Items
 * that work from inside a case are first placed with PutIntoCase, which has to happen before the
 * visit. Server items are looked up anew at each check, so the waits see their current state.
 */
using GELM;
using GELM.IntegrateEquip;
using static EquipListResponsePacket;

/// <summary>
/// A weapon is refined (made stronger in steps that are shown as stars), has its level limit raised, and receives the improvements of
/// another weapon.
/// </summary>
public sealed class RefiningJourneyTests : BagJourney
{
    const int Blade = 2010011, Thimble = 4010061, LampDust = 4010031, NightThread = 4030051, Echo = 4030061;

    Character Me => OnServer!.Character;
    /// <summary>
    /// Goes from the right hand to the unique id and from there to the item, at each use. It throws
    /// when the hand is empty.
    /// </summary>
    LocalServer.Item Worn => Server.Items.Find(Me, Me.Worn[EquipParts.Right])!;

    [Fact]
    public void WeaponCanBeRefinedUntilItMustEvolve()
    {
        Begin(money: 200);
        Give(Thimble, 9);
        Give(LampDust, 2);
        var attack = OnServer!.Status.inAtkToMob;
        Visit("Tolla");
        Work("Refine");
        var page = Window<EquipRefineContentView>();
        Click(page.refineButton);
        AnswerYes();
        // The price of the next step appears in the same window, so the second click needs no new
        // visit to the smith.
        Until(() => Worn.RefineLevel == 1 && page.costView.Object.GetAllBelow<Text>().Exists(text => text.Value == "90 G"), "the second step", seconds: 10);
        Settle();
        Click(page.refineButton);
        AnswerYes();
        Until(() => Worn.RefineLevel == 2 && Messages.Exists(message => message.StartsWith("Refined\nATK 7 → 8\n\nIt is as fine as it can be")), "the end of it", seconds: 10);
        // Both steps cost 200 - 50 = 150, of which 90 was shown for the second, leaving 60 for the
        // first. They use 9 - 1 = 8 thimbles and both portions of lamp dust.
        Assert.Equal((50L, 1, 0), (Me.Money, Count(Thimble), Count(LampDust)));
        Assert.True(OnServer.Status.inAtkToMob > attack);
        Until(() => !page.Exists(), "the list", seconds: 5);
    }

    [Fact]
    public void RefiningItemInsideCaseIncreasesAttack()
    {
        const int jarOfShine = 3051013;
        Begin(money: 200);
        Set("EnableSplitEquipSpecialUpgrade", "true");
        Give(jarOfShine, 1);
        Give(Thimble, 3);
        PutIntoCase(jarOfShine, EquipGroup.Refine);
        // Read only after the jar is in its case, so that any rise comes from refining and not
        // from putting it in.
        var attack = OnServer!.Status.inAtkToMob;
        Visit("Tolla");
        // Work cannot be used here, because it always picks the blade.
        Choose<Button>("Refine");
        Window<ItemListContentView>();
        Command(jarOfShine, "Refine");
        Click(Window<EquipRefineContentView>().refineButton);
        AnswerYes();
        Until(() => Find(jarOfShine).RefineLevel == 1 && OnServer.Status.inAtkToMob > attack, "a brighter jar", seconds: 10);
    }

    [Fact]
    public void ItemsInCasesCanBeAwakenedAndUpgradedBeyondLimit()
    {
        const int jarOfWaking = 3051011, jarOfDepth = 3051012, spool = 4030013, riftStone = 4030021, crystal = 4030031;
        Begin(money: 1000);
        Set("EnableSplitEquipSpecialUpgrade", "true");
        // Everything is handed out before the visit: the two jars and the materials for both
        // improvements.
        foreach (var (item, count) in new[] { (jarOfWaking, 1), (jarOfDepth, 1), (Blade, 1), (spool, 1), (riftStone, 1), (crystal, 1), (NightThread, 5) })
            Give(item, count);
        PutIntoCase(jarOfWaking, EquipGroup.Arousal);
        PutIntoCase(jarOfDepth, EquipGroup.LimitOver);
        Visit("Tolla");
        Choose<Button>("Awaken in a row");
        Window<ItemListContentView>();
        Command(jarOfWaking, "Awaken");
        Click(Dialog<CountInputDialog>().Object.FindDeep("yesButton")!.Get<Button>()!);
        AnswerYes();
        Until(() => Messages.Contains("It is awake!") && Find(jarOfWaking).Arousals == 1, "a jar that is awake", seconds: 20);
        // Returns from the list of the first improvement to the smith's menu, where the second one
        // is chosen.
        Leave();
        Choose<Button>("Pass the limit");
        Window<ItemListContentView>();
        Command(jarOfDepth, "Pass the limit");
        var page = Window<ItemUpgradeContentView>();
        Click(page.left.itemList.dispAreaCellDic.Values.Single(cell => cell.Item.itemNo == NightThread));
        Settle();
        Choose<Button>("Add");
        Click(page.UpgradeButton);
        AnswerYes();
        Until(() => Find(jarOfDepth).LimitOverLevel == 1, "a deeper jar", seconds: 10);
    }

    [Fact]
    public void RepeatedRefiningReturnsToSmithMenuWhenFinished()
    {
        Begin(money: 200);
        Give(Thimble, 9);
        Give(LampDust, 2);
        Visit("Tolla");
        // The menu entry and the command on the item have different names here, so both are
        // passed.
        Work("Refine in a row", "Refine");
        Click(Dialog<CountInputDialog>().Object.FindDeep("yesButton")!.Get<Button>()!);
        AnswerYes();
        Until(() => Messages.Exists(message => message.Contains("★0 → ★1")) && Worn.RefineLevel == 2, "two steps", seconds: 20);
        // The window closes, because the blade cannot be refined further before it evolves.
        Until(() => Scenes.FindComponent<MenuWindowBase>() is { Object.ActiveInHierarchy: true }, "the menu", seconds: 5);
    }

    [Fact]
    public void UpgradeBeyondLimitRaisesWeaponByPreviewedAmount()
    {
        Begin(money: 1000);
        Give(NightThread, 20);
        Visit("Tolla");
        Work("Pass the limit");
        var page = Window<ItemUpgradeContentView>();
        Click(page.left.itemList.dispAreaCellDic.Values.Single(cell => cell.Item.itemNo == NightThread));
        Settle();
        // The blade accepts only as many threads as it needs to reach its level limit, which depends on how many times it was awakened.
        Choose<Button>("Add");
        Until(() => page.right.itemList.GetItems(NightThread) is [{ itemCount: 11 }], "eleven threads", seconds: 5);
        // The amount is formatted with a non-breaking space, which is replaced so that it can be
        // compared with plain text.
        Assert.Equal("110 G", page.Amount.Value.Replace('\u00A0', ' '));
        Assert.StartsWith("ATK:6 → <color=#00ff00>ATK:8<", page.targetCellContainer.GetBelow<ItemCell>()!.Data!.values[0]);
        var attack = OnServer!.Status.inAtkToMob;
        Click(page.UpgradeButton);
        AnswerYes();
        Until(() => Worn.LimitOverLevel == 2, "the last step", seconds: 10);
        // Eleven threads at 10 G each cost 110, so 1000 becomes 890 and 20 threads become 9.
        // Attack rises by 2, just as the preview from 6 to 8 promised.
        Assert.Equal((890L, 9, attack + 2), (Me.Money, Count(NightThread), OnServer.Status.inAtkToMob));
    }

    [Fact]
    public void EchoItemTransfersBonusesToWeaponAndIsConsumed()
    {
        // One short of the price of 150, so the button must stay disabled. With exactly 150 the
        // transfer works and leaves nothing.
        Begin(money: 149);
        Give(Echo, 1);
        Visit("Tolla");
        Work("Sing in an echo", "Choose an echo");
        Assert.False(Window<EquipInheritContentView>().okButton.Interactable);
        // The first step leaves the echo window, the second the item list, so that the smith's
        // menu can be used again.
        Leave();
        Leave();
        Me.Money = 150;
        Work("Sing in an echo", "Choose an echo");
        var page = Window<EquipInheritContentView>();
        var strength = OnServer!.Status.inRevisionSTR;
        Assert.Contains(page.afterItemCell.Data!.values, value => value.Contains("STR"));
        Click(page.okButton);
        AnswerYes();
        Until(() => Worn.Options.Length == 2, "the echo", seconds: 10);
        // The preview only had to mention STR; here the server's strength must have risen by 2 and
        // the echo must be used up.
        Assert.Equal((0L, 0, strength + 2), (Me.Money, Count(Echo), OnServer.Status.inRevisionSTR));
        Until(() => !page.Exists(), "the list", seconds: 10);
    }

    /// <summary>
    /// A jar stays in the bag inventory even while it is in a case, so it is found there either
    /// way. There must be exactly one of its kind.
    /// </summary>
    LocalServer.Item Find(int jar) => Server.Items.In((int)InventoryType.BAG, Me).Single(item => item.No == jar);

    /// <summary>
    /// Opens the equipment screen, puts the jar into the case of the given group and leaves again.
    /// The jar must be the only item that fits, since the list is expected to hold one entry.
    /// </summary>
    void PutIntoCase(int jar, EquipGroup group)
    {
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.EQUIP);
        var screen = Window<EquipContentView>();
        Until(() => screen.equipButton.Object.ActiveInHierarchy, "the equipment", seconds: 5);
        Settle();
        Click(screen.categoryCells.Find(cell => cell.equipGroup == group)!.button);
        Settle();
        Click(screen.equipButton);
        var jars = Window<ItemListContentView>();
        Until(() => jars.itemList.displayItemUniqueNoCount == 1, "the jar", seconds: 5);
        Settle();
        Click(jars.itemList.dispAreaCellDic.Values.Single());
        Settle();
        Click(jars.chosen.ButtonArea.GetBelow<Button>()!);
        // A mark on the item is the server's sign that it lies in a case; the name shows that the
        // page has followed.
        Until(() => Find(jar).Marks.Count == 1 && screen.nameText.Value.StartsWith("Jar of"), "the jar in its case", seconds: 5);
        Leave();
    }

    void Begin(long money)
    {
        EnterField();
        Settle();
        Me.Level = 10;
        Me.Money = money;
        OnServer!.ShowStatus();
        var blade = Worn;
        // Awakening decides how far the blade can pass its limit, so it is set here and saved
        // before any window reads it.
        blade.Arousals = 2;
        Server.Items.Save(blade);
        Until(() => Own.playerStatus.level == 10, "the level", seconds: 5);
    }

    /// <summary>Chooses a kind of improvement in the smith's menu, and the blade for it.</summary>
    void Work(string kind, string? command = null)
    {
        Choose<Button>(kind);
        Window<ItemListContentView>();
        // Without a command of its own, the button on the item is taken to have the same text as
        // the menu entry.
        Command(Blade, command ?? kind);
    }
}
