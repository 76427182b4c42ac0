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

    /// <summary>
    /// Whether a key of the main screen was released. If the player uses the confirm key for this as well, and a control is selected, the key
    /// only presses that control.
    /// </summary>
    public static bool IsKeyReleased(PadInput.ActionType key) =>
        PadInput.GetButtonUp(key) && CanvasManager.instance.eventSystem.Get<MorvikPadInputModule>() is not { isSubmitTaken: true };

    void CheckWindowKeys()
    {
        if (mainUI is null || NetManager.inst is not { isLogin: true })
            return;
        if (MainUIFocused && !SceneManager.invalidGamePlay && IsKeyReleased(OpenMap))
            mainUI.SwitchLargeMap();
        foreach (var (key, entry) in WindowKeys)
        {
            if (!IsKeyReleased(key))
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
