/*
 * Adds the gesture bar's editor to the main menu, hiding the main UI until the editor's callback
 * restores it.
 */
using System.Runtime.CompilerServices;

static class ShortcutEditEntry
{
    [ModuleInitializer]
    internal static void AddToMenu() => MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.EMOTION, () =>
    {
        UIManager.MainUIVisible = false;
        return ShortcutEditControl.Create(() => UIManager.MainUIVisible = true, ShortcutMode.Emotion).Object;
    });
}
