/// <summary>Players can make tea and gear from gathered materials, with their character's skills and in the town's workshops.</summary>
public sealed class CraftJourneyTests : HuntJourney
{
    const int Dewdrop = 4010011, Wool = 4010021, Tea = 1010027, Hat = 3010021, TrailKitchen = 121;
    const int BrightThread = 4030011, BrightSkein = 4030012, LampDust = 4010031, SewingKit = 3850;

    const int DewWanted = 2;

    /// <summary>
    /// Holds the slots of the page that is showing, so an index into it is valid only until the bar
    /// turns to another page.
    /// </summary>
    static SkillTouchButtonController[] Slots => ShortCutManager.m_inst!.shortcutControllers;

    [Fact]
    public void GatheredMaterialsCanBeMadeIntoPotionsWithSkill()
    {
        EnterField();
        WalkToMeadow();
        // Fights on until something drops, since a single fight may bring no dewdrop.
        while (Count(Dewdrop) == 0)
            Fight(Dewbell);
        // Adds the dewdrops that are still missing for the recipe.
        Give(Dewdrop, 6 - Count(Dewdrop));
        // Has to follow the top-up, because it waits until the quest counts exactly six dewdrops.
        TakeOnQuest();
        PutKitchenOnBar();

        var tea = Count(Tea);
        // Six dewdrops at three a brew allow two brews, so the skill asks how many. The quest's
        // count falling to 0 shows that both portions were used.
        Brew(AnswerHowMany);
        Until(() => DewForQuest() == 0, "the quest to miss its dew", seconds: 5);
        // Repeats the brewing until it succeeds, because it fails now and then.
        while (Count(Tea) == tea)
        {
            // Refills to exactly one portion: an empty bag gets 3, a bag with 1 gets 2. With
            // enough for just one brew no question is expected, so Brew gets no answer.
            Give(Dewdrop, 3 - Count(Dewdrop));
            Brew();
        }

        var potion = TurnTo(slot => slot.itemInstance?.element.itemNo == Tea);
        tea = Count(Tea);
        // The bar has to show the new total before a cup is drunk from it.
        Until(() => Slots[potion].itemInstance?.amount == tea, "the new tea on the bar", seconds: 5);
        OnServer!.Hurt(OnServer.Hp / 2, Clock.Now);
        OnServer.ShowStatus();
        var hp = OnServer.Hp;
        // Slot 0 answers to key 1, slot 1 to key 2 and so on, hence the index added to the first
        // number key.
        Press(KeyCode.Alpha1 + potion, 0.1);
        Until(() => Count(Tea) == tea - 1 && OnServer.Hp > hp, "a draught", seconds: 5);
    }

    /// <summary>
    /// Starts a jump or a roll and presses the skill's key while the movement has just begun. The
    /// three dewdrops disappear only if the key press is kept until the movement ends.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void CraftingSkillPressedDuringJumpOrDodgeStartsAfterwards(bool jumps)
    {
        EnterField();
        Give(Dewdrop, 3 - Count(Dewdrop));
        PutKitchenOnBar();
        // The page is turned before the movement starts, since looking for the slot afterwards
        // could outlast the jump or roll.
        var slot = TurnTo(slot => slot.skillInstance?.skillItemNo == TrailKitchen);
        Settle();
        if (jumps)
            Own.StartJump(default);
        else
            Own.StartRolling(Own.Transform.Rotation);
        Press(KeyCode.Alpha1 + slot, 0.01);
        Until(() => Count(Dewdrop) == 0, "the end of the work", seconds: 10);
    }

    [Fact]
    public void TownServicesCraftExchangeAndStoreItemsAndMoney()
    {
        // Visits the services one after another with one purse and one bag, so later amounts
        // depend on earlier ones: 1000 gold becomes 992 in the workshop, and the bank starts from
        // there.
        EnterField();
        WalkToMeadow();
        while (Count(Dewdrop) == 0)
            Fight(Dewbell);
        GoThroughPortal(10001);
        // Adds the materials that are still missing for the recipes.
        Give(Dewdrop, 6 - Count(Dewdrop));
        Give(Wool, 9);
        TakeOnQuest();
        OnServer!.Character.Money = 1000;
        var tea = Count(Tea);

        Visit("Tansy", hasMenu: false);
        var workshop = Window<RecipeCategoryContentView>();
        Choose<Toggle>("Dew tea");
        // One click raises the count from 1 to 2. Two portions take 4 of the 6 dewdrops, leave 2,
        // and cost 2 * 4 = 8 gold.
        Click(workshop.countInput.upButton);
        Click(workshop.createButton);
        AnswerYes();
        Until(() => Count(Dewdrop) == 2 && Count(Tea) >= tea + 4, "tea for two", seconds: 5);
        Assert.Equal(1000 - 2 * 4, OnServer.Character.Money);
        Settle();
        Leave();
        Until(() => DewForQuest() == 2, "the quest to miss some dew", seconds: 5);

        Visit("Old Fennel", hasMenu: false);
        var chest = Window<ItemExchangeContentView>();
        Choose<Toggle>("To wear");
        Choose<Toggle>("Straw hat ★1");
        // Two hats use 8 of the 9 pieces of wool. The last piece is kept for the storage visit
        // further down.
        Click(chest.countInput.upButton);
        Click(chest.button);
        AnswerYes();
        Until(() => Count(Hat) == 2 && Count(Wool) == 1, "two hats", seconds: 5);
        Settle();
        Leave();

        Visit("Hatch", hasMenu: false);
        var garage = Window<ItemTradeListContentView>();
        // The search narrows the list, so that the cell at index 0 is the wool.
        garage.left.searchInputField.Text = "wool";
        Settle();
        Click(garage.left.itemList.dispAreaCellDic[0]);
        Settle();
        Choose<Button>("Put into storage");
        Until(() => Count(Wool) == 0, "an empty pocket", seconds: 5);
        Leave();

        // The client still believes that all subscriptions are active, although they have expired. The bank therefore charges its fee
        // again.
        AccountInfo.inst.user_course_types = ~0;
        Visit("Florin", hasMenu: false);
        var bank = Window<GoldWarehouseContentView>();
        bank.inputField.OnEndEdit.Raise("500");
        Click(bank.okButton);
        // The word boundaries make sure that 25 stands alone and is not part of a number such as
        // 250. It is the fee on 500 gold, so 475 reach the savings, and 992 - 500 = 492 stay in
        // the purse.
        Assert.Matches(@"\b25\b", Dialog<YesNoDialog>().messageText.Value);
        AnswerYes();
        Until(() => OnServer.Character is { Money: 492, Savings: 475 }, "the money in the bank", seconds: 5);
        Until(() => IsFree, "the street");

        tea = Count(Tea);
        OnServer.Hurt(OnServer.Hp / 2, Clock.Now);
        OnServer.ShowStatus();
        // The argument is evaluated first: TurnTo turns the pages, and only then is the number key
        // pressed.
        Press(KeyCode.Alpha1 + TurnTo(slot => slot.itemInstance?.element.itemNo == Tea), 0.1);
        Until(() => Count(Tea) == tea - 1, "a draught", seconds: 5);
    }

    [Fact]
    public void MaterialsCanBeConvertedFromBagOrWithCraftingSkill()
    {
        EnterField();
        Give(BrightThread, 5);
        // Not used by the conversion. The sewing kit consumes it at the end, where its count of 0
        // proves that the second craft took place.
        Give(LampDust, 1);
        Click(UIManager.inst.mainUI!.gameObject!.FindDeep("ITEM_BAG")!.Get<Button>()!);
        var bag = Window<ItemListContentView>();
        Until(() => bag.itemList.displayItemUniqueNoCount > 2, "the bag", seconds: 5);
        Settle();
        Click(bag.itemList.dispAreaCellDic.Values.Single(cell => cell.Item.itemNo == BrightThread));
        Settle();
        Choose<Button>("Convert");
        Click(Window<RecipeCategoryContentView>().createButton);
        AnswerYes();
        // Five threads make one skein, and both counts are compared at once so that a
        // half-finished exchange does not pass.
        Until(() => (Count(BrightThread), Count(BrightSkein)) == (0, 1), "a skein", seconds: 5);
        Settle();
        // Closes as many windows as are open, but gives up after five key presses instead of
        // looping forever.
        for (var window = 0; window < 5 && !UIManager.MainUIVisible; window++)
            Press(KeyCode.Escape, 0.5);

        // If a skill can make several items, the player is asked which one.
        OnServer!.Character.Skills.Add(SewingKit);
        ShortCutManager.m_inst!.ItemCreate(new(GlobalResources.instance.skillItemData.Find(SewingKit)!));
        var kit = Window<RecipeCategoryContentView>();
        Choose<Toggle>("Needle and thread");
        Choose<Toggle>("Bright thread");
        Click(kit.createButton);
        AnswerYes();
        Until(() => Count(LampDust) == 0, "the end of the dust", seconds: 5);
    }

    /// <summary>Accepts a quest for six dewdrops, all of which are already in the bag.</summary>
    void TakeOnQuest()
    {
        OnServer!.Character.Quests[DewWanted] = new int[3];
        // The update is not awaited; the wait below covers the time until the client lists the
        // quest with its progress.
        GameSystem.inst.questData.UpdateQuestInfoListAsync();
        Until(() => DewForQuest() == 6, "the quest", seconds: 5);
    }

    /// <summary>
    /// Is null while the client does not list the quest. A null equals no number, so the waits that
    /// compare it simply go on.
    /// </summary>
    static int? DewForQuest() => GameSystem.inst.questData.FindQuestInfo(DewWanted)?.collectProgresses[0];

    static void PutKitchenOnBar()
    {
        var bar = ShortCutManager.m_inst!;
        bar.normalShortcut.ShortcutSet(1, 0, ShortCutManager.CreateSkill(TrailKitchen, _ => null)!, save: false);
        // Shows the slots anew after the change, since TurnTo looks for the skill in the visible
        // slots.
        bar.ShowSlots();
    }

    /// <summary>Brews tea, which uses up at least three dewdrops.</summary>
    void Brew(Action? answer = null)
    {
        var slot = TurnTo(slot => slot.skillInstance?.skillItemNo == TrailKitchen);
        // Earlier actions and the skill's cooldown have to end first, or the key press could be
        // lost.
        Until(() => !Own.isAnyAction && Slots[slot].CooltimeRemain <= 0, "a free moment", seconds: 20);
        var dew = Count(Dewdrop);
        Press(KeyCode.Alpha1 + slot, 0.1);
        answer?.Invoke();
        // Compares with "at most", because two portions take six dewdrops and not three.
        Until(() => Count(Dewdrop) <= dew - 3 && !Own.isAnyAction, "the end of the work", seconds: 10);
    }

    /// <summary>
    /// Confirms the number that the dialog proposes. The maximum of 2 comes from the six dewdrops
    /// in the bag, so this answer fits only a brew that starts with that supply.
    /// </summary>
    void AnswerHowMany()
    {
        var question = Dialog<CountInputDialog>();
        Assert.Equal(2, question.countInput.maxCount);
        Click(question.Object.FindDeep("yesButton")!.Get<Button>()!);
    }

    /// <summary>Switches the pages of the shortcut bar until one has a matching slot, and returns the slot's index.</summary>
    int TurnTo(Predicate<SkillTouchButtonController> what)
    {
        for (var page = 0; !Array.Exists(Slots, what); page++)
        {
            // Stops the search after ten page turns, so that a missing item or skill fails with a
            // message instead of turning pages without end.
            Assert.True(page < 10, "It lies on no page of the bar.");
            Press(KeyCode.Q, 0.1);
        }
        return Array.FindIndex(Slots, what);
    }

    /// <summary>
    /// Adds up all piles in the server's bag, since one kind of item can lie in several piles.
    /// </summary>
    int Count(int item) => Server.Items.In((int)InventoryType.BAG, OnServer!.Character).Where(pile => pile.No == item).Sum(pile => pile.Count);

    void Give(int item, int count)
    {
        // Callers pass differences such as 6 - Count(Dewdrop), which are zero or negative when the
        // hunt brought enough.
        if (count > 0)
            OnServer!.Bag.Add(Server.Tables.itemData.Find(item)!, count);
    }
}
