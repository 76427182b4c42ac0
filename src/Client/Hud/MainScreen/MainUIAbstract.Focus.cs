namespace GELM;

public partial class MainUIAbstract
{
    const double ClosingPresses = 3;
    const float FoldedLineTime = 4;

    readonly List<DrawerControl> _folded = [];
    double _inFrontSince = double.MinValue;
    int _foldedLine = -1;

    // Icon of a new request. Its notice tells the player to go to the menu, and then to this icon.
    MenuIcon? NewRequest => menuIconPanel.iconList.Find(static icon => icon is { type: MenuIconDatas.IconKind.Apply, notifyMarkEnable: true });

    static bool isLeaving => NetManager.inst.Exists() && NetManager.inst.returnHomeDialog.Exists();

    /// <summary>
    /// Closes an open menu category or the large map. If the player is selecting menu buttons, returns control of the character to them.
    /// Otherwise Escape first hides parts of the main screen, and a second press asks whether to log out.
    /// </summary>
    public override bool OnBackKey()
    {
        var isEscape = Input.IsHeld(KeyCode.Escape) || Input.WentDown(KeyCode.Escape) || Input.WentUp(KeyCode.Escape);
        // While the player controls the character, only Escape counts as the back key, because the pad's back button has another function
        // then.
        if (!_active || controlPadEnable && !isEscape && !isLeaving)
            return false;
        if (category.isOpenCategory)
        {
            category.OnClickCancelPanel();
            return true;
        }
        if (minimap.isOpen)
        {
            minimap.CloseStart();
            _inFrontSince = Clock.Now;
            return true;
        }
        // For dead players, the next press answers the question whether to revive.
        if (isLeaving)
            return false;
        if (controlPadEnable)
            FoldOrAsk();
        else
            UIManager.inst.SetMainUIMenuSelectMode(false);
        return true;
    }

    // Handles a tap on the game world. If parts of the main screen are hidden, the tap only shows them again, because the player may have
    // aimed at a hidden button. If a category of the menu is open, the tap only closes it.
    void TapField(Vector2 place)
    {
        if (_folded.Count > 0)
            Unfold();
        else if (!category.isOpenCategory)
            PlayerController.inst.TapPanel(place);
    }

    public void Unfold()
    {
        InformTextWindow.DeletePersistentText(_foldedLine);
        if (NewRequest is not null && !_folded.Contains(menuIconPanel.iconDrawer))
            _folded.Add(menuIconPanel.iconDrawer);
        _folded.FindAll(static drawer => drawer is { isOpen: false, Object.ActiveInHierarchy: true }).ForEach(static drawer => drawer.OpenStart());
        _folded.Clear();
    }

    // Hides parts of the main screen. If they are already hidden, shows them again and asks whether to log out.
    void FoldOrAsk()
    {
        if (_folded.Count > 0)
        {
            Unfold();
            onBackMainUi.Raise();
            return;
        }
        // Ignores a press shortly after the last window has closed, because players who close several windows may press the key once too
        // often.
        if (Clock.Now - _inFrontSince < ClosingPresses)
            return;
        DrawerControl[] drawers = [menuIconPanel.iconDrawer, shortcutMenuPanel.drawerControl, progressPanel.drawerControl, category, chatLog.logDrawerControl];
        _folded.AddRange(drawers.Where(static drawer => drawer is { isOpen: true, Object.ActiveInHierarchy: true }));
        _folded.ForEach(static drawer => drawer.CloseStart());
        if (_folded.Count == 0)
            onBackMainUi.Raise();
        else
            _foldedLine = InformTextWindow.ShowPersistentText(TutorialUtil.ForDevice(StringTable.HudComesBack), true, 1, 1, 1, 1, FoldedLineTime);
    }

    public override bool SetFocus(bool isOn)
    {
        if (!_active)
            return false;
        this.GroupState.Interactable = isOn;
        if (!isOn)
            _inFrontSince = double.MaxValue;
        else if (_inFrontSince == double.MaxValue)
            _inFrontSince = Clock.Now;
        return !isLeaving;
    }

    public SceneObject? GetFirstFocusObject()
    {
        if (NewRequest is { Object.ActiveInHierarchy: true } requests && FirstControl(requests.Object) is { } request)
            return request;
        // Players who are furnishing a room or waiting for others to join a fight need the button for that next.
        if (FirstControl(_myRoomIconRoot) is { } furnishing)
            return furnishing;
        if (GameSystem.inst?.dungeonController?.startButtonComp is { Object.ActiveInHierarchy: true, IsInteractable: true } start)
            return start.Object;
        // Selects the icon of a sale if there is one, because it comes first in the row. In dungeons, the row only has the bag.
        var bag = shortcutMenuPanel.GetShortCutButton((int)ShortcutMenuPanel.Category.Bag)!.Object;
        if (shortcutMenuPanel.Object.ActiveInHierarchy && (FirstControl(shortcutMenuPanel.ignorePvPRoot) ?? FirstControl(bag)) is { } first)
            return first;
        // If the player has folded the row, its arrow shows it again.
        if (shortcutMenuPanel.drawerControl.button is { Object.ActiveInHierarchy: true } arrow)
            return arrow.Object;
        if (exitButtonExist)
            return _exitButton.Object;
        return FirstControl(_ignorePVPRoot.ActiveInHierarchy ? menuIconPanel.Object : category.Object);
    }

    public void SetGuideFocus(object parameter)
    {
        if (parameter is ShortcutMenuPanel.Category place)
            shortcutMenuPanel.SetAutoGuideFocus(place);
        else
            category.SetAutoGuideFocus(parameter);
    }

    public void DestroyGuideFocus()
    {
        category.EndGuide();
        shortcutMenuPanel.DestroyTutorialGuideFocus();
    }

    public void AddCategoryNotifyIcon(object categoryType, MainMenuExec.UIManagerKind menuType) =>
        category.AddCategoryNotifyIcon((MainMenuCategoryAbstract.Categoty.Type)categoryType, menuType);

    public void DeleteCategoryNotifyIcon(MainMenuExec.UIManagerKind menuType) => category.DeleteCategoryNotifyIcon(menuType);
    public void SetMainMenuVisible(byte mask) => category.SetMenuVisible((MainMenuCategoryAbstract.MenuType)mask);
    public void SetSubMenuVisible(int pageIndex, int mask) => mainMenuPanel.SetMenuVisible(pageIndex, mask);

    public void SetShopMenuVisible(int mask)
    {
        shortcutMenuPanel.SetMenuVisible(0, mask);
        shortcutMenuPanel.CheckMenuButtonEnable();
    }

    static SceneObject? FirstControl(SceneObject part) => part.GetBelow<Selectable>(withInactive: false)?.Object;
}
