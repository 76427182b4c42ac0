/// <summary>
/// Checks how the desktop main screen reacts to keys, gamepad, clicks, dialogs and game data.
/// HudTest creates the screen, and a test then sends input, lets frames pass and looks at panels,
/// focus or dialogs. Many results depend on time: the screen ignores the back key shortly after
/// appearing, and new dialogs ignore a button that is pressed repeatedly. The numbers of steps are
/// therefore part of the tests and cannot be shortened freely. Static visibility and the current
/// field are shared with UIManager and SceneManager, so their order of changes matters too.
/// </summary>
public class MainScreenTests : HudTest
{
    /// <summary>
    /// The title is looked up in the string table, so the check does not depend on the wording.
    /// </summary>
    bool Asks(string title) => Ui.Object.GetAllBelow<YesNoDialog>().Exists(dialog => dialog.Exists() && dialog.titleText.Value == StringTable.GetStringTable(title));

    [Fact]
    public void BackKeyClosesMenusThenAsksToLogOut()
    {
        // Waits, because the main screen ignores the back key for a moment after it has appeared.
        Step(200);
        var menu = screen.mainMenuPanel.categoryMenu;
        Click(Part<Button>("Opener"));
        Settle();
        Assert.True(menu.isOpenCategory);

        // The first press closes only the open category; the menu and the chat stay.
        Tap(KeyCode.Escape);
        Settle();
        Assert.False(menu.isOpenCategory);
        Assert.True(menu.isOpen && screen.chatLog.logDrawerControl.isOpen);

        // The second press folds the menu, the icons and the chat, still without a question.
        Tap(KeyCode.Escape);
        Settle();
        Assert.False(menu.isOpen || screen.menuIconPanel.iconDrawer.isOpen || screen.chatLog.logDrawerControl.isOpen);
        Assert.False(Asks("LogoutUI1"));

        Tap(KeyCode.Escape);
        Assert.True(Asks("LogoutUI1"));
        // Declining to log out also unfolds what the second press had folded.
        Answer<YesNoDialog>("noButton");
        Settle();
        Assert.True(UIManager.MainUIVisible && screen.menuIconPanel.iconDrawer.isOpen && screen.chatLog.logDrawerControl.isOpen);
    }

    [Fact]
    public void EnlargedChatDoesNotCoverReviveDialog()
    {
        var chat = screen.chatLog.logDrawerControl;
        chat.SetDeltaSize(0, 500);
        Step();
        // Measured after enlarging, so that the last check demands the player's own size and not
        // the default one.
        var before = chat.contentRectTra.Size;
        PlayerController.inst.playerStatus.maxHp = 100;
        PlayerController.inst.Kill();
        NetManager.inst.returnHomeDialog = HomePointReturnControl.CreateDialog(_ => { });
        Step(3);
        var question = NetManager.inst.returnHomeDialog.Object.GetBelow<TitledFrame>()!.Object.Rect;
        // The right edge of the chat must lie to the left of the dialog's left edge.
        Assert.True(AreaOf(chat.contentRectTra).Max.X < AreaOf(question).Min.X);
        // The chat gets its size back in the frame after the dialog is gone.
        NetManager.inst.returnHomeDialog.Object.DestroyNow();
        Step();
        Assert.Equal(before, chat.contentRectTra.Size);

        static (Vector2 Min, Vector2 Max) AreaOf(LayoutRect rect) => ScreenSpace.AreaOf(rect, CanvasManager.instance.uiCamera);
    }

    [Fact]
    public void BackKeyAfterClosingWindowDoesNotHideMainScreenButtons()
    {
        screen.StartButterySafe();
        Step(2);
        // This press closes the battery saving screen. The next one follows two frames later and
        // must be ignored, since it may belong to the same impatient tapping.
        Tap(KeyCode.Escape);
        Step(2);
        Tap(KeyCode.Escape);
        Settle();
        Assert.True(screen.menuIconPanel.iconDrawer.isOpen);

        // Hides the main screen and shows it again, as most windows do when they open and close.
        Step(200);
        screen.active = false;
        Step(2);
        screen.active = true;
        Step(2);
        Tap(KeyCode.Escape);
        Settle();
        Assert.True(screen.menuIconPanel.iconDrawer.isOpen);

        // After the waiting time, the same key does fold the buttons, which proves that the
        // presses above were ignored and not lost for another reason.
        Step(200);
        Tap(KeyCode.Escape);
        Settle();
        Assert.False(screen.menuIconPanel.iconDrawer.isOpen);

        // A click where a hidden button was makes the buttons visible again, and does not make the character walk there.
        screen.controlPad.touchScreen.onTap.Raise(new(300, 300));
        Settle();
        Assert.True(screen.menuIconPanel.iconDrawer.isOpen);
        Assert.Null(PlayerController.inst.goal);
    }

    [Fact]
    public void GamepadBackButtonLeavesMenuButKeepsPanelsOpen()
    {
        screen.controlPadEnable = true;
        // While the pad controls the character, the back button is not handled here. In menu
        // selection it is, and it only returns control to the character.
        Assert.False(screen.OnBackKey());
        UIManager.inst.SetMainUIMenuSelectMode(true);
        Assert.True(screen.OnBackKey());
        Assert.True(screen.controlPadEnable && screen.menuIconPanel.iconDrawer.isOpen);
    }

    [Theory]
    [InlineData(PadButton.South)]
    [InlineData(PadButton.East)]
    public void RepeatedAttackButtonDoesNotAnswerNewDialog(PadButton button)
    {
        var answers = 0;
        // The button is already in use before the dialog appears, as in a fight.
        Tap(button);
        YesNoDialog.Create(_ => answers++, "Go there?");
        // Pauses of ten frames are too short: each press starts the wait again, so even the tenth
        // gives no answer.
        for (var n = 0; n < 10; n++)
        {
            Step(10);
            Tap(button);
        }
        Assert.Equal(0, answers);
        // Twenty frames of rest are enough, and the next press counts as an answer.
        Step(20);
        Tap(button);
        Assert.Equal(1, answers);
    }

    // Players may select the buttons by mistake, in the middle of a fight.
    [Theory]
    [InlineData(KeyCode.V, true, true)]
    [InlineData(KeyCode.Alpha1, true, true)]
    [InlineData(KeyCode.W, true, false)]
    [InlineData(KeyCode.Mouse0, true, false)]
    [InlineData(KeyCode.Return, false, false)]
    [InlineData(KeyCode.RightArrow, false, false)]
    public void KeysForCharacterEndSelectionOfButtons(KeyCode key, bool ends, bool attacks)
    {
        // The first slot needs an action, because otherwise no key could press its button.
        ShortCutManager.m_inst!.shortcutControllers[0].ShortCutSet(ShortcutKind.Jump, new());
        Step(60);
        // F1 starts the selection of buttons, which takes control from the character.
        Tap(KeyCode.F1);
        Assert.False(screen.controlPadEnable);
        Input.MoveMouse(new(900, 500));
        Input.SetKey(key, true);
        // The key is still held here, so one press must both end the selection and, for a slot
        // key, use the slot.
        Step(2);
        Assert.Equal((ends, attacks), (screen.controlPadEnable, screen.skillTouchButtons[0].isPress));
        Input.SetKey(key, false);
        Step(2);
        Assert.False(screen.skillTouchButtons[0].isPress);
    }

    // Many players use Enter for the chat.
    [Theory]
    [InlineData(PadInput.ActionType.OpenChatWindow)]
    [InlineData(PadInput.ActionType.OpenMap)]
    [InlineData(PadInput.ActionType.OpenBag)]
    public void ConfirmKeyWithSecondActionFirstPressesSelectedControl(PadInput.ActionType second)
    {
        // Gives Return a second meaning besides confirming, in place of the action's first key.
        PadInput.RemoveAssign(second, 0);
        PadInput.AddAssign(second, new InputController.InputSource_Key(KeyCode.Return));
        var row = screen.shortcutMenuPanel.drawerControl;
        // Answering with Return folds the row. That makes it visible that the dialog received the
        // key, while IsAlone shows that the second action did not run.
        YesNoDialog.Create(_ => row.CloseStart(), "Fold the row?");
        Settle();
        Tap(KeyCode.Return);
        Step(60);
        Assert.Equal((false, true), (row.isOpen, IsAlone()));

        // With the row folded, selection begins at its arrow, and Return unfolds the row instead
        // of running the second action.
        Tap(KeyCode.F1);
        Assert.Same(row.button!.Object, Ui.eventSystem.Selected);
        Tap(KeyCode.Return);
        Settle();
        Assert.Equal((true, true), (row.isOpen, IsAlone()));

        // F1 now ends the selection. Nothing is selected any more, so Return finally runs the
        // second action.
        Tap(KeyCode.F1);
        Tap(KeyCode.Return);
        Settle();
        Assert.False(IsAlone());

        // The large map belongs to the main screen and may leave its focus unchanged, so it is
        // checked separately.
        bool IsAlone() => UIManager.MainUIFocused && !screen.minimap.isOpen;
    }

    [Fact]
    public void ButtonPressedThroughConversationUsesNothingUntilItRests()
    {
        var uses = 0;
        // Counts uses on every skill button, whichever of them the pad button belongs to.
        foreach (var slot in screen.skillTouchButtons)
            slot.ButtonDownExecEvent += () => uses++;
        PagedMessageWindow.Create(null).SetMessageInfo("Hold this thread.", "Tilda", null);
        Settle();
        // The first presses finish the conversation, and the remaining ones reach the main screen.
        // With only 17 frames between them, they still count as the same tapping and use nothing.
        for (var presses = 0; presses < 10; presses++)
        {
            Tap(PadButton.South);
            Step(17);
        }
        Assert.Equal((null, 0), (Scenes.FindComponent<PagedMessageWindow>(), uses));
        // Together with the 17 frames of the last round, the button has now rested long enough.
        Step(20);
        Tap(PadButton.South);
        Assert.Equal(1, uses);
    }

    [Fact]
    public void BatterySavingScreenOpensOnceAndClosesWithBackKey()
    {
        screen.StartButterySafe();
        // The second call must not open another window above the first.
        screen.StartButterySafe();
        Step(2);
        Assert.Single(Ui.Object.GetAllBelow<ButterySafeModeWindow>());
        Tap(KeyCode.Escape);
        Step(2);
        Assert.Empty(Ui.Object.GetAllBelow<ButterySafeModeWindow>());
        // Closing must also clear the old state, or the screen could not be opened again.
        screen.StartButterySafe();
        Assert.True(screen.butterySafeModeWindow.Exists());
    }

    [Fact]
    public void ChatDoesNotOpenBehindBatterySavingScreen()
    {
        screen.StartButterySafe();
        Step(2);
        // The chat key is ignored while the battery saving screen covers the chat.
        Tap(KeyCode.T);
        Step(2);
        Assert.Null(Scenes.FindComponent<ChatInputDialog>());
        Tap(KeyCode.Escape);
        Settle();
        // The same key works after closing, so the first check did not pass merely because of a
        // wrong key.
        Tap(KeyCode.T);
        Step(2);
        Assert.NotNull(Scenes.FindComponent<ChatInputDialog>());
    }

    [Fact]
    public void HidingMainScreenClosesStatusEffectDescription()
    {
        game.statusEffectData.Add(1, "StunIcon", false, 10);
        Step();
        Click(screen.statusEffect.Object.GetAllBelow<StatusEffectIconButton>(withInactive: false).Single());
        var view = Part<StatusEffectDescView>("statusEffectDescView").Object;
        Assert.True(view.Active);
        // Hides and shows the screen without a frame between, so the description must close at
        // once and not in a later update.
        UIManager.MainUIVisible = false;
        UIManager.MainUIVisible = true;
        Assert.False(view.Active);
    }

    [Fact]
    public void PressThatClosesStatusEffectDescriptionDoesNothingElse()
    {
        var taps = 0;
        // Counts the taps that reach the playing field, where they would move the character.
        screen.controlPad.touchScreen.onTap.Add(_ => taps++);
        var place = new Vector2(Screen.Main.Width / 2, Screen.Main.Height / 3);
        game.statusEffectData.Add(1, "StunIcon", false, 10);
        Step(60);
        Click(screen.statusEffect.Object.GetAllBelow<StatusEffectIconButton>(withInactive: false).Single());
        // The press beside the description closes it and is used up by that. The second press at
        // the same place arrives as a tap.
        Click(place);
        Assert.False(Part<StatusEffectDescView>("statusEffectDescView").Object.Active);
        Assert.Equal(0, taps);
        Click(place);
        Assert.Equal(1, taps);
    }

    [Fact]
    public void StatusEffectDescriptionClosesWhenKeysLeaveIcon()
    {
        game.statusEffectData.Add(1, "StunIcon", false, 10);
        Step(60);
        UIManager.inst.SetMainUIMenuSelectMode(true);
        // Selects the icon as the keys would, so that Return opens its description and Escape has
        // something to leave.
        screen.statusEffect.Object.GetAllBelow<StatusEffectIconButton>(withInactive: false).Single().button.Select();
        Tap(KeyCode.Return);
        Step(5);
        var view = Part<StatusEffectDescView>("statusEffectDescView").Object;
        Assert.True(view.Active);
        Tap(KeyCode.Escape);
        Step(5);
        Assert.False(view.Active);
    }

    [Fact]
    public void MainScreenReturnsAfterScreenshotEvenIfWindowClosed()
    {
        // A window has hidden the main screen, then a screenshot hides everything. The window
        // closes during the screenshot, so its end must show the screen. This works only if the
        // two reasons for hiding are kept apart.
        UIManager.MainUIVisible = false;
        UIManager.visibleForScreenshot = false;
        UIManager.MainUIVisible = true;
        UIManager.visibleForScreenshot = true;
        Assert.True(screen.active);
    }

    [Theory]
    [InlineData(MainUIConfig.ChatLogAlphaType.None, 0)]
    [InlineData(MainUIConfig.ChatLogAlphaType.Alpha100, 1)]
    public void MainScreenAppliesSettingsAndMapRules(MainUIConfig.ChatLogAlphaType chat, float alpha)
    {
        var setting = SceneManager.inst.mainUIConfig;
        var field = new FieldElement();
        // The screen reads the map's rules from this object, so changing its fields below and
        // updating again is enough.
        SceneManager.inst.currentField = field;
        setting.chatLogAlphaType = chat;
        setting.padScaleType = MainUIConfig.PadScaleType.Small;
        // Changing the settings has no effect by itself; the main screen applies them when the
        // event is raised.
        setting.onUpdate.Raise(setting);
        Assert.Equal(alpha, Part<Image>("LogPanel").Alpha);
        Assert.Equal(0.8f, screen.Object.FindDeep("skillRoot")!.Transform.LocalScale.X);
        Assert.True(screen.minimap.Object.Active && screen.minimap.enableLargeMap);

        // This rule keeps the mini-map but forbids enlarging it, while the next one hides it
        // entirely.
        field.ignore_expand_minimap = true;
        screen.UpdateSetting(setting);
        Assert.True(screen.minimap.Object.Active && !screen.minimap.enableLargeMap);
        field.is_hide_minimap = true;
        screen.UpdateSetting(setting);
        Assert.False(screen.minimap.Object.Active);
    }

    [Fact]
    public void GamepadMenuBeginsAtBagInDungeonsAndNotAtExitButton()
    {
        // The player panel stands for a dungeon here. The exit button exists as well but must not
        // come first, where a hasty press would leave the dungeon.
        screen.pvpPanelActive = true;
        screen.CreateExitButton(() => { });
        Step();
        Assert.Equal(MainMenuExec.UIManagerKind.ITEM_BAG, screen.GetFirstFocusObject()!.Get<MainMenuButton>()?.menuType);
        // With the row folded, the bag is out of reach, so the arrow that unfolds the row comes
        // first.
        screen.shortcutMenuPanel.drawerControl.CloseImmediate();
        Step();
        Assert.Same(screen.shortcutMenuPanel.drawerControl.button!.Object, screen.GetFirstFocusObject());
    }

    /// <summary>
    /// Outside dungeons, too, a folded row offers its arrow and not a hidden button.
    /// </summary>
    [Fact]
    public void GamepadMenuBeginsAtArrowOfFoldedRow()
    {
        screen.shortcutMenuPanel.drawerControl.CloseImmediate();
        Step();
        Assert.Same(screen.shortcutMenuPanel.drawerControl.button!.Object, screen.GetFirstFocusObject());
    }

    [Fact]
    public void BagCanBeOpenedInDungeonsWithoutKeyboard()
    {
        screen.pvpPanelActive = true;
        Step();
        // Inactive entries are left out, so the list holds what a player without a keyboard can
        // reach: only the bag remains.
        var entries = screen.shortcutMenuPanel.Object.GetAllBelow<MainMenuButton>(withInactive: false).Select(entry => entry.menuType);
        Assert.Equal([MainMenuExec.UIManagerKind.ITEM_BAG], entries);
    }

    [Fact]
    public void GamepadMenuBeginsAtNewRequest()
    {
        // Remembers the usual start, to which the focus must return once the request has been
        // seen.
        var usual = screen.GetFirstFocusObject();
        screen.menuIconPanel.OnAddIcon(MenuIconDatas.IconKind.Apply);
        Step();
        var icon = screen.menuIconPanel.iconList.Find(icon => icon.type == MenuIconDatas.IconKind.Apply)!;
        // The focus lies on a control inside the icon, so the icon is searched upwards from it.
        Assert.Same(icon, screen.GetFirstFocusObject()!.GetAbove<MenuIcon>());
        // The mark decides, not the icon: without the mark the icon remains, but the menu begins
        // at its usual place.
        icon.notifyMarkEnable = false;
        Assert.Same(usual, screen.GetFirstFocusObject());
    }

    [Fact]
    public void GamepadMenuUnfoldsIconsForNewRequest()
    {
        screen.menuIconPanel.OnAddIcon(MenuIconDatas.IconKind.Apply);
        Step();
        // Folds the icons by hand, because a request in a folded row could not be selected.
        Click(screen.menuIconPanel.iconDrawer.button!);
        Settle();
        Assert.False(screen.menuIconPanel.iconDrawer.isOpen);
        // Start must unfold the row before it selects the icon in it.
        Tap(PadButton.Start);
        Assert.Equal(MenuIconDatas.IconKind.Apply, Ui.eventSystem.Selected!.GetAbove<MenuIcon>()?.type);
    }

    [Fact]
    public void FeaturesCanAddIconsAndPanelsToMainScreen()
    {
        var sale = new SceneObject("sale", isUi: true);
        var panel = new SceneObject("panel", isUi: true);
        sale.Add<Button>();
        screen.RegistEventIcon(EventIconGridType.Sale, sale);
        // An added icon has a button, but it must not become the start of the gamepad menu.
        Assert.NotEqual(sale, screen.GetFirstFocusObject());
        screen.RegistPvpPanel(panel);
        screen.pvpPanelActive = true;
        // The player panel takes the place of the icons while it is active.
        Assert.False(screen.menuIconPanel.Object.ActiveInHierarchy);
        // The main screen owns what was registered: removing an icon or panel also destroys the
        // object handed over.
        screen.DestroyEventIcon();
        screen.DestroyPvpPanel();
        Step();
        Assert.False(sale.Exists() || panel.Exists());
    }

    [Fact]
    public void MaintenanceTimeIsAnnouncedUntilCancelled()
    {
        // Found before any text is set, so the object exists even while nothing is announced.
        var text = Part<Text>("Message");
        screen.SetMaintenanceText("The wind drops at noon");
        Assert.True(text.Object.ActiveInHierarchy);
        Assert.Contains("noon", text.Value);
        // The server announces that the planned maintenance is cancelled.
        Push(new GetMaintenanceTimeResponsePacket());
        Assert.False(text.Object.ActiveInHierarchy);
    }

    [Fact]
    public void ReplacedMainScreenReceivesNoFurtherUpdates()
    {
        // Keeps a part of the old screen, because the property refers only to the first screen and
        // its texts are compared below.
        var old = screen.status;
        // Added before the new screen exists, so that screen must take over current effects and
        // not only later ones.
        game.statusEffectData.Add(1, "StunIcon", false, 10);
        UIManager.inst.CreateMainUI();
        own.playerStatus.maxHp = 50;
        own.playerStatus.hp = 20;
        var now = (MainUI_Windows)UIManager.inst.mainUI!;
        Assert.Equal("20", Part<Text>(now, "hpText").Value);
        // The old text must not change, because a replaced screen that still listens would keep
        // updating its own controls.
        Assert.NotEqual("20", Part<Text>(old, "hpText").Value);
        // Exactly one active icon shows that the effect was taken over and not added twice.
        Assert.Single(now.statusEffect.Object.GetAllBelow<StatusEffectIconButton>(), icon => icon.Object.Active);
    }
}
