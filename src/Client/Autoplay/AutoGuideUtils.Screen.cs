namespace Morvik.AutoGuide;

// Whether the player looks at something else at the moment.
public static partial class AutoGuideUtils
{
    public static bool isFieldValid => SceneManager.inst.currentField is not null && !SceneManager.invalidGamePlay;

    /// <summary>Nothing is open over the main screen, and nobody is speaking.</summary>
    public static bool isMainScreenQuiet => !isWindowOpen && !GameSystem.inst.remark_window.isBusy;

    public static bool isWindowOpen =>
        GameSystem.inst.nowWindowManager.Exists() || GameSystem.inst.activeConveniWindow || !UIManager.MainUIFocused;
}
