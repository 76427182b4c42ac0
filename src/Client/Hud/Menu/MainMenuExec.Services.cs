using System.Runtime.CompilerServices;
using static MainMenuExec.UIManagerKind;

// Menu entries for services of the game itself. Features register their own entries beside their windows.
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
