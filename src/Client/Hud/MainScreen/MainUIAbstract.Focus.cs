namespace GELM;

public partial class MainUIAbstract
{
    static bool isLeaving => NetManager.inst.Exists() && NetManager.inst.returnHomeDialog.Exists();

    /// <summary>Closes one thing after another, and asks at last whether to log out.</summary>
    public override bool OnBackKey()
    {
        var isEscape = Input.IsHeld(KeyCode.Escape) || Input.WentDown(KeyCode.Escape) || Input.WentUp(KeyCode.Escape);
        // While the character is played, the pad's button for that is one of its own.
        if (!_active || controlPadEnable && !isEscape || isLeaving)
            return false;
        if (category.isOpenCategory)
        {
            category.OnClickCancelPanel();
            return true;
        }
        if (_minimap.isOpen)
        {
            _minimap.CloseStart();
            return true;
        }
        var closed = false;
        foreach (var drawer in (DrawerControl[])[_menuIconPanel.iconDrawer, _shortcutMenuPanel.drawerControl, _progressPanel.drawerControl, category])
        {
            if (!drawer.isOpen || !drawer.Object.ActiveInHierarchy)
                continue;
            drawer.CloseStart();
            closed = true;
        }
        if (_chatLog.logDrawerControl.isOpen)
            _chatLog.logDrawerControl.CloseStart();
        else if (!closed)
            onBackMainUi.Raise();
        return true;
    }

    public override bool SetFocus(bool isOn)
    {
        if (!_active)
            return false;
        this.GroupState.Interactable = isOn;
        return !isLeaving;
    }

    public SceneObject? GetFirstFocusObject()
    {
        if (_shortcutMenuPanel.Object.ActiveInHierarchy)
            return FirstControl(_shortcutMenuPanel);
        if (exitButtonExist)
            return _exitButton.Object;
        return FirstControl(_ignorePVPRoot.ActiveInHierarchy ? _menuIconPanel : category);
    }

    public void SetGuideFocus(object parameter)
    {
        if (parameter is ShortcutMenuPanel.Category place)
            _shortcutMenuPanel.SetAutoGuideFocus(place);
        else
            category.SetAutoGuideFocus(parameter);
    }

    public void DestroyGuideFocus()
    {
        category.DestroyTutorialGuideFocus();
        _shortcutMenuPanel.DestroyTutorialGuideFocus();
    }

    public void AddCategoryNotifyIcon(object categoryType, MainMenuExec.UIManagerKind menuType) =>
        category.AddCategoryNotifyIcon((MainMenuCategoryAbstract.Categoty.Type)categoryType, menuType);

    public void DeleteCategoryNotifyIcon(MainMenuExec.UIManagerKind menuType) => category.DeleteCategoryNotifyIcon(menuType);
    public void SetMainMenuVisible(byte mask) => category.SetMenuVisible((MainMenuCategoryAbstract.MenuType)mask);
    public void SetSubMenuVisible(int pageIndex, int mask) => _mainMenuPanel.SetMenuVisible(pageIndex, mask);

    public void SetShopMenuVisible(int mask)
    {
        _shortcutMenuPanel.SetMenuVisible(0, mask);
        _shortcutMenuPanel.CheckMenuButtonEnable();
    }

    static SceneObject? FirstControl(Component part) => part.Object.GetBelow<Selectable>(withInactive: false)?.Object;
}
