/*
 * Drives the status page of the profile window and the window for distributing points that opens
 * from it. The server answers status requests with the shared _status object, so a test shapes the
 * character by editing that object before Open. OpenPoints then shows the second window, where
 * Press clicks the buttons of one stat and the OK button leads through dialogs to the request.
 */
using StatusType = StatusUpData.StatusType;

public class StatusWindowTests : FieldTest
{
    readonly ChrStatResponsePacket _status = new()
    {
        inBaseLv = 2, inBaseSTR = 4, inBaseINT = 1, inBaseVIT = 1, inBaseMEN = 1, inBaseDEX = 1, inStatPt = 3, hasBeforeValue = true,
    };

    public StatusWindowTests() => server.Answer<ChrStatRequestPacket>(_ => _status);

    /// <summary>
    /// Searches anew on each use, so it is only valid while the window for distributing points is
    /// open.
    /// </summary>
    static StatusUpContentController Points => Scenes.FindComponent<StatusUpContentController>()!;

    /// <summary>
    /// Each row holds a character's status values, the texts in the window's first line, and whether the line has the normal text colour.
    /// </summary>
    [Theory]
    [InlineData(200, 0, 0, "200", "+0", "200", true)]
    [InlineData(200, 1, 0, "200", "+1", "200", false)]
    [InlineData(200, 5, 40, "1", "+39", "200", false)]
    [InlineData(7, -2, 0, "7", "-2", "200", true)]
    public void StatusWindowShowsBaseValueBesideItsBonus(int allocated, int correction, int fixedTo, string value, string added, string limit, bool isPlain)
    {
        _status.inBaseSTR = allocated;
        _status.beforeAdjustLevelAddStr = correction;
        _status.field_change_str = fixedTo != 0;
        // A fixed value overrides the correction: 40 appears as 1 and +39, and the 5 is ignored.
        _status.finalAffectStr = fixedTo;
        var page = Open();
        var line = page.contentView.leftStatusCellTemplate.Object.Parent!.Children.First(part => part.Active && part.Get<StatusCell>() is not null).Get<StatusCell>()!;
        // The sign and the amount of the bonus are separate texts, joined here for the comparison.
        Assert.Equal((value, added, limit), (line.status1Text!.Value, line.prefixText!.Value + line.status2Text!.Value, line.status3Text!.Value));
        Assert.Equal(isPlain, line.status1Text.Color == Color.White);
    }

    [Fact]
    public void StatusPointsAreResetBeforeRedistribution()
    {
        List<int>? sent = null;
        server.AnswerCommand("BeginnerStatusReset", 16).Answer<StatusApplyRequestPacket>(request =>
        {
            sent = [request.points.outSTR, request.points.outVIT];
            // The page asks for the status again after the change, so the handler also updates
            // _status; otherwise the old points would reappear.
            _status.inBaseSTR = 2;
            _status.inStatPt = 0;
            return new StatusApplyResponsepPacket { inResult = StatusApplyResponsepPacket.Result.OK };
        });
        var page = Open();
        OpenPoints(page);
        // STR falls from 4 to 2, which raises the free points from 3 to 5, and VIT takes them all.
        // After the reset stats count from 1, so 1 and 5 are sent.
        Press(StatusType.STR, view => view.minusButton, times: 2);
        Press(StatusType.VIT, view => view.plusButton, times: 5);
        Click(Points.view.okButton);
        // This first dialog belongs to the reset. A change that only adds points, as in the next
        // test, goes straight to the yes/no question.
        Answer<OkDialog>("button");
        Answer<YesNoDialog>("yesButton");
        Answer<OkDialog>("button");
        Settle();
        Assert.Equal([1, 5], sent);
        Assert.Null(Scenes.FindComponent<StatusUpContentController>());
        Assert.EndsWith(" 0", page.contentView.statusPointText.Value);
        Assert.True(UIUtil.IsVisible(page.frameWindowController.frameWindow));
    }

    [Fact]
    public void RefusedStatusChangeKeepsSelectedPoints()
    {
        // A response without a result counts as a refusal.
        server.Answer<StatusApplyRequestPacket>(_ => new StatusApplyResponsepPacket());
        var page = Open();
        OpenPoints(page);
        Assert.False(Points.view.okButton.Object.Active);
        Press(StatusType.DEX, view => view.plusButton, times: 1);
        Click(Points.view.okButton);
        Answer<YesNoDialog>("yesButton");
        Answer<OkDialog>("button");
        // One of the three points is still assigned after the refusal. Only closing the window
        // drops it, and the page shows 3 again.
        Assert.Equal("2", Points.view.statusPointValueText.Value);
        Tap(KeyCode.Escape);
        Settle();
        Assert.Null(Scenes.FindComponent<StatusUpContentController>());
        Assert.EndsWith(" 3", page.contentView.statusPointText.Value);
    }

    [Fact]
    public void HeldGamepadButtonNeitherChangesNextStatNorSpendsPoints()
    {
        // With VIT above 1, its minus button is usable too, so focus that leaves the STR button
        // has another stat it could land on.
        _status.inBaseVIT = 3;
        CanvasManager.instance.isButtonMode = true;
        OpenPoints(Open());
        Hold(view => view.minusButton);
        Assert.Same(Bar(StatusType.STR).statusPointText.Object, EventSystem.Current!.Selected);
        Hold(view => view.plusButton);
        Assert.Same(Points.view.okButton.Object, EventSystem.Current.Selected);
        // The pad button is still down when the focus reaches OK; an open dialog would mean that
        // it had pressed OK as well.
        Assert.Null(Scenes.FindComponent<DialogBase>());

        static void Hold(Func<StatusUpBar, Selectable> button)
        {
            button(Bar(StatusType.STR)).Select();
            Input.SetPad(0, PadButton.South, true);
            // Holds the button long enough for its repeats to reach the limit: STR down to 1, or
            // no points left.
            Step(300);
            Input.SetPad(0, PadButton.South, false);
            Settle();
        }
    }

    [Fact]
    public void TutorialGuidesPlayerToDistributeStatusPoints()
    {
        PlayerController.inst.playerStatus.statusPoint = 5;
        var lessons = GameSystem.inst.tutorialFlowManager;
        lessons.StartTutorial(new() { action = TutorialActionElement.Action.Create(TutorialActionElement.ActionType.StatusUp, []) });
        var lesson = lessons.CurrentTutorialTask<StatusUpTutorialTask>()!;
        var page = Open();
        Assert.Same(page.contentView.statusUpButton, UIGuideModalFinger.share.focusTarget);
        lesson.SetStep(StatusUpTutorialTask.Step.SelectStatusUpButton);
        OpenPoints(page);
        Assert.IsType<RepeatButton>(UIGuideModalFinger.share.focusTarget);
        // A new level, which the character may gain by auto-play, fills the covered page again.
        PlayerController.inst.playerStatus.level = 3;
        PlayerController.inst.playerStatus.hp = 5;
        Settle();
        Assert.IsType<RepeatButton>(UIGuideModalFinger.share.focusTarget);
        // The window works with the 3 points from _status, not the 5 set on the player, so three
        // clicks use them up and the guide moves on to OK.
        Press(StatusType.STR, view => view.plusButton, times: 3);
        Assert.Same(Points.view.okButton, UIGuideModalFinger.share.focusTarget);
    }

    static StatusContentViewController Open()
    {
        // The same number in the profile below makes it the player's own.
        PlayerController.inst.playerNo = 7;
        ProfileWindowController.Create(new GetCharacterProfileRespons { info = new() { character_no = 7, character_name = "Rowan" } });
        Settle();
        return Scenes.FindComponent<StatusContentViewController>()!;
    }

    static void OpenPoints(StatusContentViewController page)
    {
        Click(page.contentView.statusUpButton);
        Settle();
    }

    static void Press(StatusType type, Func<StatusUpBar, Component> button, int times)
    {
        for (var i = 0; i < times; i++)
            Click(button(Bar(type)));
    }

    /// <summary>
    /// Bars are found by position, so the active ones must be in the order of the StatusType
    /// values.
    /// </summary>
    static StatusUpBar Bar(StatusType type) => Points.view.statusBarRoot.Children.Where(bar => bar.Active).ElementAt((int)type).Get<StatusUpBar>()!;
}
