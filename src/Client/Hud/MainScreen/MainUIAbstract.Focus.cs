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
        if (minimap.isOpen)
        {
            minimap.CloseStart();
            return true;
        }
        var closed = false;
        foreach (var drawer in (DrawerControl[])[menuIconPanel.iconDrawer, shortcutMenuPanel.drawerControl, progressPanel.drawerControl, category])
        {
            if (!drawer.isOpen || !drawer.Object.ActiveInHierarchy)
                continue;
            drawer.CloseStart();
            closed = true;
        }
        if (chatLog.logDrawerControl.isOpen)
            chatLog.logDrawerControl.CloseStart();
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
        if (shortcutMenuPanel.Object.ActiveInHierarchy)
            return FirstControl(shortcutMenuPanel);
        if (exitButtonExist)
            return _exitButton.Object;
        return FirstControl(_ignorePVPRoot.ActiveInHierarchy ? menuIconPanel : category);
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
        category.DestroyTutorialGuideFocus();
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

    static SceneObject? FirstControl(Component part) => part.Object.GetBelow<Selectable>(withInactive: false)?.Object;
}
