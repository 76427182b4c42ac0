/*
 * Drives the row of menu icons through static MenuIconExec calls and reads the outcome from the
 * icon panel of the HUD screen that the base class supplies. Order is compared by icon type and
 * layout by icon centres, so tests call Settle before measuring a position. Other tests follow the
 * notification mark, the display settings that suppress icons, and the shortcut bar's mode. The
 * last two run timed countdowns and judge them by callbacks and by what the fake server received.
 */
using static MenuIconDatas.IconKind;
using static MenuIconPanel.InformMarkType;

public class MenuIconTests : HudTest
{
    MenuIconPanel Panel => screen.menuIconPanel;

    /// <summary>
    /// Steps first so that pending changes reach the scene. It sorts by sibling index because that
    /// is the order on screen, which iconList need not share. An empty row gives an empty string.
    /// </summary>
    string Shown()
    {
        Step();
        return string.Join(' ', Panel.iconList.OrderBy(icon => icon.Object.SiblingIndex).Select(icon => icon.type));
    }

    [Fact]
    public void MenuIconsAreSortedByPriorityThenByAge()
    {
        MenuIconExec.AddIcon(Mail);
        MenuIconExec.AddIcon(HomeReturn);
        MenuIconExec.AddIcon(Apply);
        // Adding Mail again creates no second icon, and the first keeps its age. HomeReturn still
        // comes first although it was added after Mail, so priority outranks age.
        MenuIconExec.AddIcon(Mail);
        Assert.Equal("HomeReturn Mail Apply", Shown());
        MenuIconExec.DeleteIcon(Mail);
        // Deleting and adding Mail makes it the youngest, so it now follows Apply, which has the
        // same priority.
        MenuIconExec.AddIcon(Mail);
        Assert.Equal("HomeReturn Apply Mail", Shown());
        MenuIconExec.DeleteIcon(All);
        Assert.Equal("", Shown());
    }

    [Fact]
    public void ReturnHomeIconDoesNotMoveOtherIcons()
    {
        MenuIconExec.AddIcon(EmotionShortCutOff);
        MenuIconExec.AddIcon(Mail);
        var mail = Panel.iconList.Find(icon => icon.type == Mail)!;
        Settle();
        var place = Center(mail);
        MenuIconExec.AddIcon(HomeReturn);
        Settle();
        Assert.Equal(place, Center(mail));
        MenuIconExec.DeleteIcon(HomeReturn);
        Settle();
        Assert.Equal(place, Center(mail));

        // The home icon is already gone here, yet Mail moves: its space is reserved by the
        // setting, not by the icon's presence.
        SceneManager.inst.uiConfig.dispHomeReturnIcon = false;
        Settle();
        Assert.NotEqual(place, Center(mail));
    }

    [Fact]
    public void RemovedMailIconLeavesItsSpaceTemporarily()
    {
        // Each of these ends the reservation of the gap that a deleted Mail icon leaves: a map
        // update, a new Mail icon, or a wait of 5 * 60 = 300 steps.
        Action[] changes = [() => screen.UpdateMap(null), () => MenuIconExec.AddIcon(Mail), () => Step(5 * 60)];
        foreach (var change in changes)
        {
            MenuIconExec.DeleteIcon(All);
            MenuIconExec.AddIcon(Mail);
            MenuIconExec.AddIcon(Apply);
            var apply = Panel.iconList.Find(icon => icon.type == Apply)!;
            Settle();
            var place = Center(apply);
            MenuIconExec.DeleteIcon(Mail);
            Settle();
            Assert.Equal(place, Center(apply));
            change();
            Settle();
            // Apply slides left into the gap. This holds for a new Mail icon too, because that one
            // is younger and lines up behind Apply.
            Assert.True(Center(apply).X < place.X);
        }
    }

    [Fact]
    public void MenuIconPanelShowsMostImportantNotification()
    {
        MenuIconExec.AddIcon(MenuIconDatas.IconKind.ChatRoom);
        Assert.Equal(None, Panel.notifyMarkType);
        MenuIconExec.AddIcon(Mail);
        Assert.Equal(Normal, Panel.notifyMarkType);
        // LoginBonus is a member of both statically imported enums, so it has to be qualified.
        MenuIconExec.AddIcon(MenuIconDatas.IconKind.LoginBonus);
        Panel.OnClickIcon(Panel.iconList.Find(icon => icon.type == Mail)!);
        Assert.Equal(MenuIconPanel.InformMarkType.LoginBonus, Panel.notifyMarkType);
        // Mail is still in the row, but the click marked it as seen, so nothing is left to notify
        // about once the login bonus goes.
        MenuIconExec.DeleteIcon(MenuIconDatas.IconKind.LoginBonus);
        Assert.Equal(None, Panel.notifyMarkType);
    }

    [Fact]
    public void NewMessageMarksSeenMenuIconAgain()
    {
        // AddNews also creates the icon if it is absent, as the lookup of Mail below relies on.
        MenuIconExec.AddNews(Mail);
        MenuIconExec.AddNews(Apply);
        var mail = Panel.iconList.Find(icon => icon.type == Mail)!;
        Panel.OnClickIcon(mail);
        Assert.False(mail.notifyMarkEnable);
        MenuIconExec.AddNews(Mail);
        // The same icon object is marked again and keeps its place before Apply; a recreated icon
        // would have moved to the end.
        Assert.Equal((true, "Mail Apply"), (mail.notifyMarkEnable, Shown()));
    }

    [Fact]
    public void DisabledQuestIconSettingHidesQuestIcon()
    {
        SceneManager.inst.uiConfig.dispQuestListIcon = false;
        MenuIconExec.CheckCreateQuestAcceptIcon(null);
        Assert.Equal("", Shown());
    }

    [Fact]
    public void DisablingGestureIconSwitchesShortcutBarToSkills()
    {
        var bar = ShortCutManager.m_inst!;
        bar.Mode = ShortcutMode.Emotion;
        // With the setting still on, the check must leave the gesture mode alone. Only the second
        // call, after the setting is off, falls back to Normal.
        MenuIconExec.CheckCreateEmotionIcon();
        Assert.Equal(ShortcutMode.Emotion, bar.Mode);
        SceneManager.inst.uiConfig.dispEmotionIcon = false;
        MenuIconExec.CheckCreateEmotionIcon();
        Assert.Equal(ShortcutMode.Normal, bar.Mode);
    }

    [Fact]
    public void GamepadCanUseShortcutBarAfterSwitchingToGesturesAndBack()
    {
        MenuIconExec.AddIcon(EmotionShortCutOff);
        // The first pass switches to gestures and has to answer a dialog; the second switches back
        // without one.
        foreach (var mode in new[] { ShortcutMode.Emotion, ShortcutMode.Normal })
        {
            UIManager.inst.SetMainUIMenuSelectMode(true);
            Settle();
            Panel.iconList.Find(icon => icon.type == EmotionShortCutOff)!.Object.GetBelow<Button>()!.Select();
            Tap(PadButton.South);
            Settle();
            if (mode == ShortcutMode.Emotion)
                Answer<OkDialog>("button");
            Settle();
            // The pad needs both conditions afterwards: its control is enabled again, and no
            // button keeps the selection.
            Assert.Equal((mode, true), (ShortCutManager.m_inst!.Mode, screen.controlPadEnable));
            Assert.Null(CanvasManager.instance.eventSystem.Selected);
        }
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void ReturnHomeCountdownCanBeCancelled(bool staysHere, bool leaves)
    {
        net.homeFieldNo = 10001;
        net.homeEntranceNo = 1;
        var isOver = false;
        MenuIconExec.ReturnHomeCountDown(() => isOver = true, waitSec: 1);
        Settle();
        if (staysHere)
            Tap(KeyCode.Escape);
        Step(120);
        // The callback runs whether or not the player leaves, so it only proves that the countdown
        // ended. Departure is recognised by the "mapchange" request.
        Assert.True(isOver);
        Assert.Equal(leaves, server.Received.OfType<CommandRequestPacket>().Any(request => request.command == "mapchange"));
    }

    [Theory]
    [InlineData(ServerApiResult.GAMEAPIRESULT_OK, true)]
    [InlineData(ServerApiResult.GAMEAPIRESULT_FAIL, false)]
    public void FerryTripReportsWhetherServerAllowsDeparture(ServerApiResult result, bool leaves)
    {
        server.Answer<MainTowerTransportRequest>(_ => new MainTowerTransportResponsePacket { result = result });
        // Stays null until the callback runs, so a countdown that never reports fails both cases
        // instead of passing as a refusal.
        bool? answer = null;
        game.StartTask(MenuIconExec.TargetFieldTransportCountDown(isLeaving => answer = isLeaving, new() { transportId = 3 }, -1, waitSec: 0));
        Step(5);
        Assert.Equal(leaves, answer);
    }
}
