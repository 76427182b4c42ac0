using System.Runtime.CompilerServices;

static class ShortcutEditEntry
{
    [ModuleInitializer]
    internal static void AddToMenu() => MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.SKILL, () =>
    {
        UIManager.MainUIVisible = false;
        return ShortcutEditControl.Create(() => UIManager.MainUIVisible = true).Object;
    });
}
