using static PadInput.ActionType;

// Keys for the most frequently used windows. The same key also closes the window.
public sealed partial class UIManager
{
    static readonly (PadInput.ActionType key, MainMenuExec.UIManagerKind entry)[] WindowKeys =
    [
        (OpenBag, MainMenuExec.UIManagerKind.ITEM_BAG),
        (OpenQuests, MainMenuExec.UIManagerKind.QUEST),
        (OpenSkills, MainMenuExec.UIManagerKind.SKILL),
    ];

    (PadInput.ActionType key, SceneObject? window) _opened;

    void CheckWindowKeys()
    {
        if (mainUI is null || NetManager.inst is not { isLogin: true })
            return;
        if (MainUIFocused && !SceneManager.invalidGamePlay && PadInput.GetButtonUp(OpenMap))
            mainUI.SwitchLargeMap();
        foreach (var (key, entry) in WindowKeys)
        {
            if (!PadInput.GetButtonUp(key))
                continue;
            if (MainUIFocused && !SceneManager.invalidGamePlay)
            {
                MainMenuExec.CreateUIManager(entry);
                _opened = (key, GameSystem.inst.nowWindowManager);
            }
            else if (_opened == (key, GameSystem.inst.nowWindowManager) && _opened.window.Exists())
                CanvasManager.instance.GoBack();
        }
    }
}
