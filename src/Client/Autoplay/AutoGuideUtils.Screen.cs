namespace Morvik.AutoGuide;

// Checks the screen, so that auto-play can wait while the player is busy with a window or a dialogue.
public static partial class AutoGuideUtils
{
    public static bool isFieldValid => SceneManager.inst.currentField is not null && !SceneManager.invalidGamePlay;

    /// <summary>Whether no window covers the main screen and no dialogue is open.</summary>
    public static bool isMainScreenQuiet => !isWindowOpen && !GameSystem.inst.remark_window.isBusy;

    public static bool isWindowOpen =>
        GameSystem.inst.nowWindowManager.Exists() || GameSystem.inst.activeConveniWindow || !UIManager.MainUIFocused;

    /// <summary>
    /// Whether the player is selecting buttons of the main screen with keys or pad. A conversation or a change of maps would take the
    /// selection away.
    /// </summary>
    public static bool isSelectingButtons => UIManager.inst.mainUI is { controlPadEnable: false };
}
