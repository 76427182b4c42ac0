namespace Morvik.AutoGuide;

// State of the screen, by which auto-play waits while the player is busy.
public static partial class AutoGuideUtils
{
    public static bool isFieldValid => SceneManager.inst.currentField is not null && !SceneManager.invalidGamePlay;

    /// <summary>Whether no window is open over the main screen, and nobody is speaking.</summary>
    public static bool isMainScreenQuiet => !isWindowOpen && !GameSystem.inst.remark_window.isBusy;

    public static bool isWindowOpen =>
        GameSystem.inst.nowWindowManager.Exists() || GameSystem.inst.activeConveniWindow || !UIManager.MainUIFocused;
}
