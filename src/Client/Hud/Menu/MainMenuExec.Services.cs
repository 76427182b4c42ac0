using System.Runtime.CompilerServices;
using static MainMenuExec.UIManagerKind;

// Menu entries that belong to no feature, such as logging out and the news page. Features register their own entries beside their windows.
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
