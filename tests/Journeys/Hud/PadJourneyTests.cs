using GELM;

/// <summary>The whole game can be played with a gamepad, from controlling the character to using windows.</summary>
public sealed class PadJourneyTests : BagJourney
{
    const int Tea = 1010027, BetterTea = 1010028, Coat = 5120021;

    // After a window has closed, the gamepad must control the character in the very next frame. Waiting for a few frames would take half a
    // second on a slow machine.
    [Fact]
    public void GamepadControlsCharacterImmediatelyAfterClosingWindow()
    {
        Input.AttachPad(0);
        EnterField();
        Settle();
        Tap(PadButton.Start);
        Tap(PadAxis.CrossX, 1);
        Tap(PadButton.South);
        Until(() => !UIManager.MainUIFocused, "the bag", seconds: 5);
        Settle();
        var place = Own.Transform.Position;
        Input.SetPad(0, PadAxis.LeftY, 1);
        Tap(PadButton.East);
        Until(() => Own.Transform.Position != place, "a step", seconds: 0.05);
        Input.SetPad(0, PadAxis.LeftY, 0);
        // After the bag was closed, the gamepad's button controls the character again and does not reopen the bag.
        Tap(PadButton.South);
        Settle();
        Assert.True(UIManager.MainUIFocused && UIManager.inst.mainUI!.controlPadEnable);
    }

    // If the stick is already tilted when the question opens, it must not change the answer before it has been released.
    [Fact]
    public void GamepadStickSelectsAnswerInsteadOfWalking()
    {
        Input.AttachPad(0);
        EnterField();
        Settle();
        Input.SetPad(0, PadAxis.LeftX, -1);
        Pass(0.5);
        var question = YesNoDialog.Create(_ => { }, "", "Stay?");
        Until(() => EventSystem.Current!.Selected == question.yesButton.Object, "the question", seconds: 5);
        var place = Own.Transform.Position;
        Pass(0.5);
        Assert.Same(question.yesButton.Object, EventSystem.Current!.Selected);
        Input.SetPad(0, PadAxis.LeftX, 0);
        Pass(0.1);
        Input.SetPad(0, PadAxis.LeftX, -1);
        Pass(0.1);
        Input.SetPad(0, PadAxis.LeftX, 0);
        Pass(0.1);
        Assert.Same(question.noButton.Object, EventSystem.Current!.Selected);
        Assert.True(Vector3.Distance(place, Own.Transform.Position) < 0.1f);
    }

    [Fact]
    public void PlayerCanWalkImmediatelyDuringIdleGesture()
    {
        EnterField();
        Until(() => Own.isEmotioning, "a gesture", seconds: 120);
        var place = Own.Transform.Position;
        Press(KeyCode.S, 0.5);
        Assert.True(Vector3.Distance(place, Own.Transform.Position) > 1);
    }

    [Fact]
    public void GamepadUsesItemSelectedInBag()
    {
        Input.AttachPad(0);
        EnterField();
        OnServer!.Hurt(200, Clock.Now);
        OnServer.ShowStatus();
        GoToTheTea();
        var row = EventSystem.Current!.Selected;
        Tap(PadButton.South);
        Assert.Equal("Use", EventSystem.Current.Selected!.GetBelow<Text>()!.Value);
        Tap(PadAxis.CrossX, -1);
        Assert.Same(row, EventSystem.Current.Selected);
        Tap(PadAxis.CrossX, 1);
        var hp = OnServer.Hp;
        Tap(PadButton.South);
        Until(() => OnServer.Hp > hp + 100, "a cup of tea", seconds: 5);
    }

    [Fact]
    public void GamepadConfirmButtonLeadsFromItemToItsActions()
    {
        const int thread = 4030011, wool = 4010021;
        Input.AttachPad(0);
        EnterField();
        Give(thread, 5);
        Give(wool, 1);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.ITEM_BAG);
        Until(() => Row is not null, "the first row", seconds: 5);
        Settle();
        GoThereAndBack("Upgrade");
        GoTo(wool);
        GoThereAndBack("Lock");
        GoTo(thread);
        GoThereAndBack("Convert");
        Tap(PadButton.East);
        Settle();
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.EQUIP);
        Settle();
        Tap(PadAxis.CrossX, 1);
        GoThereAndBack("Put on");
    }

    // The preview of a costume can be zoomed with the same stick.
    [Fact]
    public void GamepadStickGoesOnFromCostumeInBag()
    {
        Input.AttachPad(0);
        EnterField();
        Give(Coat, 1);
        GoToTheTea();
        GoTo(Coat);
        Until(() => Scenes.FindComponent<GELM.Preview.PreviewPanel>() is not null, "the preview", seconds: 5);
        Settle();
        Assert.Equal(Coat, Row!.Item.itemNo);
        Tap(PadAxis.LeftY, -1);
        Assert.NotEqual(Coat, Row!.Item.itemNo);
    }

    [Fact]
    public void RepeatedPressOnLastItemDoesNotUseNextItem()
    {
        Input.AttachPad(0);
        EnterField();
        OnServer!.Bag.Take(Server.Items.In((int)InventoryType.BAG, OnServer.Character).Find(pile => pile.No == Tea)!, Count(Tea) - 1);
        Give(BetterTea, 1);
        OnServer.Hurt(OnServer.MaxHp - 1, Clock.Now);
        OnServer.ShowStatus();
        GoToTheTea();
        Hammer(PadButton.South, 20);
        Assert.Equal((0, 1), (Count(Tea), Count(BetterTea)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void RepeatedTalkButtonDoesNotRestartConversation(bool byPad)
    {
        if (byPad)
            Input.AttachPad(0);
        EnterField();
        Approach("Sorrel");
        Settle();
        var talks = 0;
        for (var n = 0; n < 30; n++)
        {
            var wasTalking = Talk is not null;
            if (byPad)
                Tap(PadButton.East);
            else
                Press(KeyCode.F, 0.1);
            Pass(0.3);
            talks += !wasTalking && Talk is not null ? 1 : 0;
        }
        Assert.Equal((1, true), (talks, IsFree));
    }

    [Fact]
    public void GamepadAddsSelectedShopItemToBasket()
    {
        Input.AttachPad(0);
        EnterField();
        OnServer!.Character.Money = 1000;
        Visit("Marigold");
        Choose<Button>("Buy");
        var basket = Window<ItemBuyContentView>().basketView;
        Tap(PadAxis.CrossY, -1);
        Settle();
        var goods = EventSystem.Current!.Selected!.Get<ItemCell>()!.Data!.name;
        for (var steps = 0; steps < 9 && EventSystem.Current.Selected!.GetBelow<Text>()?.Value != "Add"; steps++)
            Tap(steps == 0 ? PadAxis.CrossX : PadAxis.CrossY, steps == 0 ? 1 : -1);
        Tap(PadButton.South);
        Settle();
        Assert.Equal(goods, basket.Object.GetAllBelow<ItemCell>(withInactive: false).Single().Data!.name);
    }

    [Fact]
    public void GamepadLearnsOnlySelectedGuildSkill()
    {
        Input.AttachPad(0);
        EnterField();
        var guild = OpenRichGuild();
        Window<GuildWholeContentView>().changeSkillButton.Select();
        Tap(PadButton.South);
        Window<GuildSkillContentView>();
        Tap(PadAxis.CrossY, -1);
        Tap(PadAxis.CrossY, -1);
        var skill = EventSystem.Current!.Selected!.GetBelow<Text>()!.Value;
        // To "Learn", learn it, close the message, and once more.
        for (var presses = 0; presses < 4; presses++)
        {
            Tap(PadButton.South);
            Settle();
        }
        var (kind, level) = Assert.Single(guild.Skills);
        Assert.Equal((skill, 1), (Server.Tables.guildSkillData.Find(kind, level)!.skill_name, level));
    }

    [Fact]
    public void ArrowKeyFromGuildSkillTabsDoesNotReachLearnButton()
    {
        EnterField();
        OpenRichGuild();
        Click(Window<GuildWholeContentView>().changeSkillButton);
        var tab = Window<GuildSkillContentView>().passiveToggle;
        tab.Select();
        Press(KeyCode.RightArrow, 0.1);
        Assert.Same(tab.Object, EventSystem.Current!.Selected);
    }

    /// <summary>Opens the window of a guild that can afford its first skills.</summary>
    Guild OpenRichGuild()
    {
        var guild = Found(OnServer!);
        guild.Level = 5;
        guild.Points = 100_000;
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.GUILD);
        Settle();
        return guild;
    }

    static ItemCell? Row => EventSystem.Current!.Selected?.Get<ItemCell>();

    void GoToTheTea()
    {
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.ITEM_BAG);
        Until(() => Row is not null, "the first row", seconds: 5);
        Settle();
        GoTo(Tea);
    }

    void GoTo(int item)
    {
        for (var steps = 0; steps < 9 && Row!.Item.itemNo != item; steps++)
            Tap(PadAxis.CrossY, -1);
    }

    void Hammer(PadButton button, int times)
    {
        for (var n = 0; n < times; n++)
        {
            Tap(button);
            Pass(0.15);
        }
    }

    void GoThereAndBack(string command)
    {
        var from = EventSystem.Current!.Selected;
        Tap(PadButton.South);
        Assert.Equal(command, EventSystem.Current.Selected!.GetBelow<Text>()!.Value);
        Tap(PadAxis.CrossX, -1);
        Assert.Same(from, EventSystem.Current.Selected);
    }
}
