using System.Runtime.CompilerServices;
using static MainMenuExec.UIManagerKind;

// The entries that lead to services of the game itself. A feature adds its own beside its window.
public static partial class MainMenuExec
{
    [ModuleInitializer]
    internal static void Register()
    {
        AddEntry(LOG_OUT, () =>
        {
            UIManager.MainUIVisible = false;
            return CommonApi.CreateLogoutDialog(isLeaving => UIManager.MainUIVisible |= !isLeaving);
        });
        AddEntry(INFORMATION, () =>
        {
            global::CommonUtil.ShowInfomation();
            return null;
        });
    }
}
