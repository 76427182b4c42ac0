using GELM;
using Morvik.Context.PlayerPrefsService;
using EquipParts = EquipListResponsePacket.EquipParts;

/// <summary>
/// A player awakens a weapon, which makes it stronger, and gives it an element and a kind of monster against which it is effective.
/// </summary>
public sealed class AwakeningJourneyTests : BagJourney
{
    const int Blade = 2010011, Tidecutter = 2010012, Skein = 4030012, RiftStone = 4030021, Crystal = 4030031;

    Character Me => OnServer!.Character;
    LocalServer.Item Worn => Server.Items.Find(Me, Me.Worn[EquipParts.Right])!;

    [Fact]
    public void AwakeningWeaponConsumesSecondOneOfSameKind()
    {
        EnterField();
        Settle();
        BeFarAlong();
        GiveTwins();
        Give(RiftStone, 3);
        var twin = Server.Items.In((int)InventoryType.BAG, Me).Single(item => item.No == Blade && item.Uid != Worn.Uid);
        twin.RefineLevel = 1;
        Server.Items.Save(twin);

        Visit("Tolla");
        Choose<Button>("Awaken");
        Window<ItemListContentView>();
        Command(Blade, "Awaken");
        var page = Window<EquipArousalContentView>();
        Assert.False(page.arousalButton.Interactable);
        Leave();

        Give(Crystal, 1);
        Command(Blade, "Awaken");
        page = Window<EquipArousalContentView>();
        // The game asks for confirmation before it uses up an item that was improved, and lets the player choose another one.
        Choose<Button>("Pick one");
        Settle();
        Command(Blade, "OK");
        Click(Dialog<YesNoDialog>().noButton);
        Settle();
        Command(Blade, "OK");
        AnswerYes();
        Until(() => page.arousalButton.Interactable, "all that it takes", seconds: 5);
        Click(page.arousalButton);
        AnswerYes();
        Until(() => Messages.Exists(message => message.Contains("STR, INT, VIT, MEN and DEX +1 each")), "the awakening", seconds: 20);
        Assert.Equal((1, 1, 2, 0), (Worn.Arousals, Worn.Level, Count(RiftStone), Count(Crystal)));
        Until(() => Scenes.FindComponent<FrameWindowController>() is null, "the end of the list", seconds: 5);
        Leave();
        Until(() => IsFree, "the street", seconds: 5);
    }

    [Fact]
    public void AwakeningNamesSuitableWeaponIfNoneIsInBag()
    {
        EnterField();
        Settle();
        BeFarAlong();
        var blade = Worn;
        blade.Level = 5;
        Server.Items.Save(blade);
        Visit("Tolla");
        Choose<Button>("Awaken");
        Window<ItemListContentView>();
        Command(Blade, "Awaken");
        Window<EquipArousalContentView>();
        Choose<Button>("Pick one");
        Until(() => Messages.Exists(message => message.Contains("upgraded to level 5") && message.Contains("Leaf blade")), "what would do", seconds: 5);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TutorialGuidesPlayerThroughAwakening(bool byKeys)
    {
        EnterField();
        Settle();
        BeFarAlong();
        GiveTwins();
        // The lesson does not count weapons that the player has improved, so it needs another one and the threads to upgrade it.
        foreach (var (item, count) in new[] { (Blade, 1), (Skein, 2), (RiftStone, 1), (Crystal, 1) })
            Give(item, count);
        LookIntoTheBag();
        Tap(Approach("Tolla"));
        Until(() => Talk is not null, "a talk");
        Learn(TutorialActionElement.ActionType.EquipArousal, ["0", "false"], IsAsked, byKeys);
        AnswerYes();
        FollowTheHand(byKeys: byKeys);
        Assert.Equal(1, Worn.Arousals);
        Until(() => IsFree, "the street", seconds: 5);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AwakeningTutorialLetsPlayerKeepUpgradeLevels(bool byKeys)
    {
        EnterField();
        Settle();
        BeFarAlong();
        foreach (var (item, count) in new[] { (Blade, 1), (Skein, 2), (RiftStone, 1), (Crystal, 1) })
            Give(item, count);
        var worn = Worn;
        worn.Level = 5;
        Server.Items.Save(worn);
        LookIntoTheBag();
        Learn(TutorialActionElement.ActionType.EquipArousal, ["0", "true"], IsAsked, byKeys);
        var question = Scenes.FindComponent<YesNoDialog>()!;
        Assert.Contains(question.Object.GetAllBelow<Text>(), text => text.Value.Contains("ATK") && text.Value.Contains('→'));
        Assert.False(UIGuideModalFinger.isShowGuide);
        Click(question.noButton);
        FollowTheHand();
        Assert.Equal((0, 5), (Worn.Arousals, Worn.Level));
        Assert.True(CharacterConfig.TutorialFinish(99));
        Until(() => IsFree, "the street", seconds: 5);
    }

    [Fact]
    public void AwakeningLessonWaitsForMaterials()
    {
        const int words = 25, lesson = 26, tenCandles = 73;
        EnterField();
        Settle();
        BeFarAlong();
        foreach (var item in new[] { Blade, RiftStone, Crystal })
            Give(item, 1);
        LookIntoTheBag();
        CharacterConfig.TutorialFinish(words, isFinish: false);
        CharacterConfig.TutorialFinish(lesson, isFinish: false);
        GameSystem.inst.tutorialFlowManager.NotifyAchieveClear(tenCandles);
        Pass(20);
        Assert.Null(GameSystem.inst.tutorialFlowManager.currentTutorialTask);
        Give(Skein, 4);
        var equipment = new long[(int)EquipParts.Max];
        equipment[(int)EquipParts.Right] = OnServer!.Bag.Free(Blade)[0].Uid;
        Me.Sets[2] = new("Hunt", equipment, new long[(int)EquipListResponsePacket.AvatarParts.Max]);
        LookIntoTheBag();
        Pass(20);
        Assert.Null(GameSystem.inst.tutorialFlowManager.currentTutorialTask);
        Me.Sets.Clear();
        Until(() => Talk.Exists(), "the words about awakening", seconds: 310);
    }

    static bool IsAsked() => Scenes.FindComponent<YesNoDialog>() is not null;

    [Fact]
    public void SmithAddsElementAndRaceEnhancementToWeapon()
    {
        const int TideStone = 1043012, Wool = 4010021, KiteTail = 4010071;
        EnterField();
        Settle();
        BeFarAlong();
        foreach (var (item, count) in new[] { (TideStone, 2), (Wool, 12), (KiteTail, 4), (RiftStone, 1) })
            Give(item, count);

        ComeFrom(new(6, 0, -2));
        Visit("Vesper");
        Choose<Button>("Give it an element");
        var stones = Window<EquipAssignAttributeContentView>();
        Pick(stones.equipItemList, Blade);
        Pick(stones.attributeItemList, TideStone);
        Click(stones.decideButton);
        AnswerYes();
        Until(() => Messages.Contains("Its new element works from now on."), "the element", seconds: 20);
        Assert.Equal((TideStone, 1), (Worn.ElementItem, Count(TideStone)));
        Assert.Equal(ElementType.Water1, (ElementType)OnServer!.Bonuses.equipElementType);
        // The stone that is already in the weapon is not offered, so that nobody pays for it twice.
        Assert.Equal((0, false), (stones.attributeItemList.displayItemUniqueNoCount, stones.decideButton.Interactable));
        Leave();

        Choose<Button>("Give it a mighty element");
        Until(() => Messages.Contains("Mighty elements are for fifth jobs."), "the refusal", seconds: 5);
        Settle();
        Choose<Button>("Strong against a race");
        var races = Window<EquipAssignRaceTypeContentView>();
        Pick(races.equipItemList, Blade);
        Click(races.decideButton);
        AnswerYes();
        Until(() => Messages.Contains("You have made Leaf blade Lv1 strong against this race: Beast"), "the enemy", seconds: 20);
        Assert.Equal((1, 0), (Worn.Race, Count(Wool)));
        Assert.DoesNotContain(races.equipItemList.GetAllItems(), item => item.itemNo == Blade);
        Leave();
        Leave();
        Until(() => IsFree, "the street", seconds: 5);
    }

    [Fact]
    public void ElementCanBeAddedToUnequippedWeaponWithOwnedStone()
    {
        const int EmberStone = 1043011, GaleStone = 1043013;
        EnterField();
        Settle();
        BeFarAlong();
        Give(Tidecutter, 1);
        Give(GaleStone, 1);
        ComeFrom(new(7, 0, 1.5f));
        Visit("Cinder", hasMenu: false);
        var page = Window<EquipAssignAttributeContentView>();
        Pick(page.equipItemList, Tidecutter);
        Pick(page.attributeItemList, EmberStone);
        Assert.False(page.decideButton.Interactable);
        Pick(page.attributeItemList, GaleStone);
        Click(page.decideButton);
        AnswerYes();
        Until(() => Server.Items.In((int)InventoryType.BAG, Me).Exists(item => item is { No: Tidecutter, ElementItem: GaleStone }), "the element", seconds: 20);
        Leave();
        Until(() => IsFree, "the street", seconds: 5);
    }

    [Fact]
    public void WeaponStaysInListAfterSeveralAwakeningsInRow()
    {
        const int Spool = 4030013;
        EnterField();
        Settle();
        BeFarAlong();
        foreach (var (item, count) in new[] { (Blade, 2), (Spool, 20), (RiftStone, 9), (Crystal, 9) })
            Give(item, count);
        Visit("Tolla");
        Choose<Button>("Awaken in a row");
        Window<ItemListContentView>();
        Command(Blade, "Awaken");
        Click(Dialog<CountInputDialog>().Object.FindDeep("yesButton")!.Get<Button>()!);
        AnswerYes();
        Until(() => Messages.Contains("It is awake!"), "the awakenings", seconds: 30);
        Settle();
        Assert.Equal(Worn.Arousals, Window<ItemListContentView>().itemList.GetItems(Blade)[0].arousalCount);
        Assert.Equal(2, Worn.Arousals);
        Leave();
        Leave();
        Until(() => IsFree, "the street", seconds: 5);
    }

    [Fact]
    public void ElementCanBeAddedToEquippedWeaponFromBag()
    {
        const int EmberStone = 1043011, DeepEmberStone = 1043031, Lid = 3062121, Hat = 3010021;
        EnterField();
        Settle();
        BeFarAlong();
        foreach (var (part, no) in new[] { (EquipParts.Left, Lid), (EquipParts.Head, Hat) })
        {
            Give(no, 1);
            Me.Worn[part] = OnServer!.Bag.Free(no)[0].Uid;
        }
        foreach (var uid in Me.Worn.Where(worn => worn.Key != EquipParts.Right).Select(worn => worn.Value))
        {
            var item = Server.Items.Find(Me, uid)!;
            item.ElementItem = DeepEmberStone;
            Server.Items.Save(item);
        }
        Give(EmberStone, 1);
        OpenBag();
        CommandBehindMore(Blade, "Give it an element");
        Click(Window<EquipAssignAttributeContentView>().decideButton);
        // All other gear has a stronger fire element than this weapon gets. The dialog must not promise that all gear will have the same
        // element and strength.
        Assert.Contains("Fire★1", Dialog<YesNoDialog>().messageText.Value);
        Assert.DoesNotContain("All that you wear", Dialog<YesNoDialog>().messageText.Value);
        AnswerYes();
        Until(() => Worn.ElementItem == EmberStone && Scenes.FindComponent<EquipAssignAttributeContentView>() is null, "the bag again", seconds: 20);
        Leave();
        Until(() => IsFree, "the street", seconds: 5);
    }

    // Tests game data with stones of different ranks. In that case the player selects all materials by hand.
    [Fact]
    public void AwakeningAcceptsMaterialsSelectedFromBagAndStorage()
    {
        EnterField();
        Settle();
        BeFarAlong();
        foreach (var tables in new[] { GlobalResources.instance, Server.Tables })
        {
            tables.constData.FindList("EnableFunctionalItemsAggregate")[0].value[0] = "false";
            foreach (var stone in new[] { RiftStone, Crystal })
                tables.itemData.Find(stone)!.generalValue1 = 20;
        }
        GiveTwins();
        Give(RiftStone, 3);
        Bag.Add(Server, Me, InventoryType.GARAGE, Server.Tables.itemData.Find(Crystal)!, 2);

        EquipArousalSelectController.Create();
        Window<ItemListContentView>();
        Command(Blade, "Awaken");
        var page = Window<EquipArousalDetailContentView>();
        PickFor(page, "One of its kind", Blade);
        PickFor(page, "Rift stones", RiftStone);
        Assert.False(page.arousalButton.Interactable);
        PickFor(page, "Dawn crystals", Crystal, place: 1);
        Click(page.arousalButton);
        AnswerYes();
        Until(() => Worn.Arousals == 1, "the awakening", seconds: 20);
        Assert.Equal((2, 1), (Count(RiftStone), Count(Blade)));
    }

    void PickFor(EquipArousalDetailContentView page, string title, int item, int place = 0)
    {
        var block = page.Object.GetAllBelow<EquipArousalDetailMaterialItemList>().Single(block => block.Object.GetAllBelow<Text>().Exists(text => text.Value == title));
        Click(block.addButton);
        var picker = Window<ItemTradeListContentView>();
        picker.left.extraDropDown.Value = place;
        Pick(picker.left.itemList, item);
        Click(picker.chosen.ButtonArea.GetAllBelow<Button>(withInactive: false)[0]);
        Settle();
        Leave();
        Assert.Equal("1/1", block.Object.FindDeep("itemCountText")!.Get<Text>()!.Value);
    }

    void GiveTwins()
    {
        Give(Blade, 1);
        foreach (var blade in Server.Items.In((int)InventoryType.BAG, Me).Where(item => item.No == Blade))
        {
            blade.Level = 5;
            Server.Items.Save(blade);
        }
    }

    void Pick(ItemList list, int item)
    {
        Settle();
        Click(list.dispAreaCellDic.Values.Single(cell => cell.Item.itemNo == item));
        Settle();
    }

    // Walks to a position from which the smith can be tapped. Seen from the gate, other smiths stand in front.
    void ComeFrom(Vector3 place) => Until(() => Vector3.Distance((Own.goal = place).Value, Own.Transform.Position) < 1.5f, "a place from where the smith is seen");

    void BeFarAlong()
    {
        Me.Level = 20;
        Me.Money = 20000;
        OnServer!.ShowStatus();
        Until(() => Own.playerStatus.level == 20, "the level", seconds: 5);
    }
}
