public sealed class HomePointReturnTests : PlayerTest
{
    readonly List<NetManager.ReturnType> _answers = [];

    HomePointReturnDialog Ask(FieldElement field)
    {
        SceneManager.inst.currentField = field;
        own.playerStatus.maxHp = 100;
        own.Kill();
        NetManager.inst.returnHomeDialog = HomePointReturnControl.CreateDialog(_answers.Add);
        Ui.focusedUIPanel = null;
        Settle();
        return Scenes.FindComponent<HomePointReturnDialog>()!;
    }

    [Theory]
    [InlineData(FieldVsRule.PvM, FieldType.Mob, true, typeof(HomePointReturnControl_ManualRevive_Item))]
    [InlineData(FieldVsRule.PvM, FieldType.Mob, false, typeof(HomePointReturnControl_Unrevive))]
    [InlineData(FieldVsRule.PvP, FieldType.Mob, false, typeof(HomePointReturnControl_ManualRevive_PvP))]
    [InlineData(FieldVsRule.PvP, FieldType.OfficialPvP, false, typeof(HomePointReturnControl_Unrevive))]
    [InlineData(FieldVsRule.PvP, FieldType.WvW, true, typeof(HomePointReturnControl_AutoRevive_Server))]
    public void MapDeterminesRevivalOptions(FieldVsRule rule, FieldType type, bool isRevive, Type expected)
    {
        SceneManager.inst.currentField = new() { field_rule = rule, field_type = type, is_revive = isRevive };
        Assert.Equal(expected, HomePointReturnControl.GetControlType());
    }

    [Fact]
    public void DeadPlayerWithoutRevivalOptionReturnsHomeAfterTimeout()
    {
        var dialog = Ask(new() { field_rule = FieldVsRule.PvM });
        Assert.False(dialog.buttonsRoot.Active);
        Tap(KeyCode.Escape);
        Play(9);
        Assert.Empty(_answers);
        Play(2);
        Assert.Equal([NetManager.ReturnType.Return], _answers);
        Assert.False(dialog.Exists());
    }

    [Fact]
    public void RevivalCountdownPausesDuringConfirmation()
    {
        var dialog = Ask(new() { field_rule = FieldVsRule.PvM, is_revive = true });
        Play(1);
        var left = dialog.remainTimeText.Value;
        Click(dialog.returnButton);
        Play(5);
        Click(Part<Button>(Scenes.FindComponent<YesNoDialog>()!, "noButton"));
        Play(0.4);
        Assert.Equal(left, dialog.remainTimeText.Value);
        Assert.Empty(_answers);
    }

    [Theory]
    [InlineData(PadButton.South, NetManager.ReturnType.Revive)]
    [InlineData(PadButton.East, NetManager.ReturnType.Return)]
    public void RepeatedAttackButtonDoesNotAnswerReviveDialog(PadButton button, NetManager.ReturnType answer)
    {
        Ask(new() { field_rule = FieldVsRule.PvP });
        for (var n = 0; n < 10; n++)
        {
            Tap(button);
            Play(0.2);
        }
        Assert.Empty(_answers);
        Play(1);
        Tap(button);
        Assert.Equal([answer], _answers);
    }

    [Fact]
    public void DeadPlayerReachesChatWithPad()
    {
        var dialog = Ask(new() { field_rule = FieldVsRule.PvP });
        Play(2);
        Tap(PadButton.Start);
        Assert.NotNull(EventSystem.Current!.Selected?.GetAbove<ChatMenuPanel>());
        Tap(PadButton.East);
        Assert.Equal(dialog.itemBuyButton.Object, EventSystem.Current.Selected);
        Assert.Empty(_answers);
        Tap(PadButton.Start);
        Push(new CommandPacket("revive", OwnSeat, 40));
        Settle();
        Assert.Equal((null, true), (EventSystem.Current.Selected, UIManager.inst.mainUI!.controlPadEnable));
    }

    [Fact]
    public void BackKeyClosesPhraseListBeforeItAnswersReviveDialog()
    {
        Ask(new() { field_rule = FieldVsRule.PvP });
        Play(2);
        foreach (var press in (Action[])[() => Tap(KeyCode.Escape), () => Tap(PadButton.East)])
        {
            Click(screen.Object.FindDeep("Phrases")!.GetBelow<Button>()!);
            Play(1);
            Assert.True(screen.mainMenuPanel.categoryMenu.isOpenCategory);
            press();
            Play(1);
            Assert.False(screen.mainMenuPanel.categoryMenu.isOpenCategory);
        }
        Assert.Empty(_answers);
    }

    [Fact]
    public void RevivalDialogClosesWhenPlayerIsRevived()
    {
        var dialog = Ask(new() { field_rule = FieldVsRule.PvP });
        Push(new CommandPacket("revive", OwnSeat, 40));
        Settle();
        Assert.False(dialog.Exists());
        Assert.Equal((false, 40L), (own.isDead, own.playerStatus.hp));
        Assert.Empty(_answers);
    }

    [Fact]
    public void DeadPlayerIsToldToReviveBeforeLeavingRoom()
    {
        var hasLeft = false;
        StringTable.GetUpFirst = "Get up!";
        UIManager.CreateExitButton(() => hasLeft = true);
        own.Kill();
        Play(0.1);
        Click(Part<Button>("exitButton"));
        Play(1);
        StringTable.GetUpFirst = "";
        Assert.False(hasLeft);
        Assert.Contains(InformTextWindow.instance.Object.GetAllBelow<Text>(withInactive: false), text => text.Value == "Get up!");
    }
}
