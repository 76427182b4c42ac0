using System.Runtime.CompilerServices;

static class StatusEntry
{
    [ModuleInitializer]
    internal static void AddToMenu() => MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.STATUS, () => StatusContentViewController.Open().Object);
}
