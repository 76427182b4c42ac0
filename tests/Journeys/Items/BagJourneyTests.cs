using Morvik.Util;

/// <summary>Players can discard, sell and lock items in the bag, wherever they are.</summary>
public sealed class BagJourneyTests : HuntJourney
{
    const int Wool = 4010021, GoodName = 211;

    static ItemListContentView Page => Scenes.FindComponent<ItemListContentView>()!;

    static Button Command(string text) => Commands().Single(button => button.Object.GetBelow<Text>()!.Value == text);

    static List<Button> Commands() => Page.chosen.ButtonArea.GetAllBelow<Button>(withInactive: false).FindAll(button => button.Exists());

    LocalServer.Item? Wools() => Server.Items.In((int)InventoryType.BAG, OnServer!.Character).Find(item => item.No == Wool);

    // Enters a number of items, and returns the text of the dialog that follows.
    string Answer(int count)
    {
        var dialog = Dialog<CountInputDialog>();
        dialog.countInput.nowCount = count;
        var text = dialog.messageText.Value;
        Click(dialog.Object.FindDeep("yesButton")!.Get<Button>()!);
        return text;
    }

    void Choose(string name)
    {
        Click(Page.SearchInputField);
        Input.Type(name);
        Settle();
        var cell = Page.itemList.dispAreaCellDic.Values.Single();
        Assert.Contains(name, cell.TitleText.Value);
        Click(cell);
        Settle();
    }

    [Fact]
    public void ItemsCanBeLockedSoldAndDiscarded()
    {
        EnterField();
        Settle();
        OnServer!.Bag.Add(Server.Tables.itemData.Find(Wool)!, 5);
        // Merchants pay more to members of a guild with a good reputation: 11 gold instead of 9.
        var guild = Found(OnServer);
        guild.Skills[GuildSkillElement.SkillKind.AC_VAR_MOB] = 1;
        guild.Running[GoodName] = new(Server.Now.AddHours(1), 40);
        OnServer.ShowStatus();
        var money = OnServer.Character.Money;
        Click(UIManager.inst.mainUI!.gameObject!.FindDeep("ITEM_BAG")!.Get<Button>()!);
        Until(() => Page.Exists() && Page.itemList.displayItemUniqueNoCount > 2, "the bag", seconds: 5);
        Settle();

        Choose("Lost wool");
        Click(Command("Lock"));
        Until(() => Wools() is { IsLocked: true } && !Command("Sell").Interactable, "a lock", seconds: 5);
        // The button "Unlock" replaces the button "Lock". The test waits, because an immediate click would count as the second half of a
        // double click.
        Settle();
        Click(Command("Unlock"));
        Until(() => Command("Sell").Interactable, "no lock", seconds: 5);
        Click(Command("Sell"));
        Assert.Contains(": 22", Answer(2));
        Until(() => Wools() is { Count: 3 } && Page.itemList.GetItems(Wool) is [{ itemCount: 3 }], "the sale", seconds: 5);
        Assert.Equal(money + 22, OnServer.Character.Money);
        Settle();

        // Discards the remaining items. The bag offers this where nothing can be sold.
        var bag = Scenes.FindComponent<ItemBagController>()!;
        bag.StartTask(bag.DestroyCommand(Wools()!.Uid));
        Answer(3);
        AnswerYes();
        Until(() => Wools() is null && Page.itemList.displayItemUniqueNoCount == 0, "the rest to be gone", seconds: 5);
        Settle();

        Press(KeyCode.Escape, 0.1);
        Press(KeyCode.Escape, 0.1);
        Until(() => UIManager.MainUIVisible && Scenes.FindComponent<ItemBagController>() is null, "the main screen", seconds: 5);
    }

    [Fact]
    public void DiscardingUnsellableItemWarnsWhatElseIsLost()
    {
        const int medal = 3040301, voice = 6035011;
        EnterField();
        Settle();
        foreach (var no in (int[])[medal, voice])
            OnServer!.Bag.Add(Server.Tables.itemData.Find(no)!, 1);
        Click(UIManager.inst.mainUI!.gameObject!.FindDeep("ITEM_BAG")!.Get<Button>()!);
        Until(() => Page.Exists() && Page.itemList.displayItemUniqueNoCount > 2, "the bag", seconds: 5);
        Settle();
        Choose("Lunch medal");
        Click(Command("Throw away"));
        Assert.Contains("Magpie pie", Dialog<YesNoDialog>().messageText.Value);
        Press(KeyCode.Escape, 0.1);
        Settle();
        Page.SearchInputField.Text = "";
        Choose("Harbour voice");
        Click(Command("Throw away"));
        AnswerYes();
        Until(() => !Holds(voice), "the end of a voice", seconds: 5);
        Assert.True(Holds(medal));

        bool Holds(int no) => Server.Items.In((int)InventoryType.BAG, OnServer!.Character).Exists(item => item.No == no);
    }

    [Fact]
    public void FullBagWindowClosesWhenEnoughItemsAreDiscarded()
    {
        EnterField();
        OnServer!.Bag.Add(Server.Tables.itemData.Find(Wool)!, 1);
        var free = LocalServer.Bag.Capacity - Server.Items.In((int)InventoryType.BAG, OnServer.Character).Count;
        ItemBagDestroyController.ResultParam? result = null;
        ItemBagDestroyController.Create(answer => result = answer, new(free + 1, 0, []), null);
        Until(() => Page.Exists() && Page.itemList.displayItemUniqueNoCount > 2, "the bag", seconds: 5);
        Settle();
        Choose("Lost wool");
        Click(Command("Throw away"));
        AnswerYes();
        Until(() => result is { success: true, destroyItems: [{ item_no: Wool, item_amount: 1 }] }, "enough room", seconds: 5);
        Until(() => Scenes.FindComponent<ItemBagDestroyController>() is null && UIManager.MainUIVisible, "the main screen", seconds: 5);
    }

    [Fact]
    public void BagExpansionIsOfferedOnlyAfterFightEnds()
    {
        const int boots = 3030011;
        EnterField();
        WalkToMeadow();
        Approach(Dewbell);
        // Adds heavy boots first, and then fills the rest of the bag with light wool.
        foreach (var kind in (int[])[boots, Wool])
            while (OnServer!.Bag.Add(Server.Tables.itemData.Find(kind)!, 1))
                Step();
        OnServer!.Bag.TellFull();
        Until(() => SceneManager.IsOpenGuideInventoryACShop, "an offer on its way", seconds: 5);
        Pass(2);
        Assert.Null(Scenes.FindComponent<YesNoDialog>());
        Own.goal = SceneManager.portalManager.Portal[0].Transform.Position;
        Until(() => Scenes.FindComponent<YesNoDialog>() is not null, "a quiet place", seconds: 20);
        Assert.Contains(Dialog<YesNoDialog>().Object.GetAllBelow<Text>(), text => text.Value.StartsWith("You could carry more."));
    }

    [Fact]
    public void FullBagOffersToUseOwnedExpansionItemInsteadOfBuying()
    {
        const int pocket = 1017011;
        EnterField();
        OnServer!.Bag.Add(Server.Tables.itemData.Find(pocket)!, 1);
        Fill(InventoryType.BAG);
        OnServer.Bag.TellFull();
        Until(() => Scenes.FindComponent<YesNoDialog>() is not null, "the offer", seconds: 30);
        Assert.Contains(Dialog<YesNoDialog>().Object.GetAllBelow<Text>(), text => text.Value.Contains("Patch pocket"));
        AnswerYes();
        Until(() => BagSize.Places.Growth(OnServer.Character) == 10, "a larger bag", seconds: 5);
        Until(() => IsFree, "the street", seconds: 5);
    }

    [Fact]
    public void PetBasketShowsBonusesOfItsPet()
    {
        EnterField();
        Settle();
        OnServer!.Bag.Add(Server.Tables.itemData.Find(101010402)!, 1);
        Click(UIManager.inst.mainUI!.gameObject!.FindDeep("ITEM_BAG")!.Get<Button>()!);
        Until(() => Page.Exists() && Page.itemList.displayItemUniqueNoCount > 2, "the bag", seconds: 5);
        Settle();
        Choose("Basket with a humbee");
        var gain = PetUtil.GetPetStatusWording(new PetData(GlobalResources.instance.itemData.Find(101010402)!).petsElement!.StatusAt(1), lineFeed: true);
        Until(() => Page.chosen.DescriptionText.Value.Contains(gain.Trim()), "what it gives", seconds: 5);
    }

    [Fact]
    public void BagButtonUsesExpansionItemsToRaiseWeightLimit()
    {
        const int strap = 1017021, summer = 1017061;
        EnterField();
        Settle();
        OnServer!.Bag.Add(Server.Tables.itemData.Find(strap)!, 3);
        OnServer.Bag.Add(Server.Tables.itemData.Find(summer)!, 5);
        Click(UIManager.inst.mainUI!.gameObject!.FindDeep("ITEM_BAG")!.Get<Button>()!);
        Until(() => Page.Exists() && Page.itemList.displayItemUniqueNoCount > 2, "the bag", seconds: 5);
        Settle();
        Click(Page.WeightButton);
        AnswerYes();
        Until(() => Page.WeightCountText.Value.Contains("1,600"), "a stronger bag", seconds: 5);

        Choose("Remembered summer");
        Click(Command("Use"));
        Answer(2);
        Until(() => OnServer.Character.Level == 3, "two levels", seconds: 5);
    }

    [Theory]
    [InlineData(0, PayingCourseInfo.COURSE_TYPE.NORMAL_500, "It would have no more effect.")]
    [InlineData(100, default(PayingCourseInfo.COURSE_TYPE), "There is not enough room left for one more.")]
    public void ImpossibleWeightLimitIncreaseShowsReason(int missing, PayingCourseInfo.COURSE_TYPE course, string told)
    {
        const int strap = 1017021;
        EnterField();
        Settle();
        OnServer!.Bag.Add(Server.Tables.itemData.Find(strap)!, 1);
        OnServer.Character.Expansions[ItemElement.NewItemSubKind.WEIGHT_LIMIT_EXPAND] = Server.Tables.constData.bagWeightExtendMax - missing;
        // In one case, the client still believes that the player has a subscription, although it has expired.
        AccountInfo.inst.user_course_types = (int)course;
        Click(UIManager.inst.mainUI!.gameObject!.FindDeep("ITEM_BAG")!.Get<Button>()!);
        Until(() => Page.Exists() && Page.itemList.displayItemUniqueNoCount > 2, "the bag", seconds: 5);
        Settle();
        Click(Page.WeightButton);
        AnswerYes();
        Until(() => Messages.Contains(told), "a refusal", seconds: 5);
        Press(KeyCode.Escape, 0.1);
        Until(() => UIManager.MainUIVisible, "the main screen", seconds: 5);
    }
}
