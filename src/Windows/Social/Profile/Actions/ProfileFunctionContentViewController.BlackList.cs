using System.Collections;
using System.Runtime.CompilerServices;
using static GELM.ProfileFunctionContentViewController.FunctionType;
using static StringTable.TableData;

namespace GELM;

// Functions on a profile that block or report a player.
public sealed partial class ProfileFunctionContentViewController
{
    [ModuleInitializer]
    internal static void RegisterBlackList()
    {
        AddFacts(_ => GameSystem.inst.blackListDatas.GetBlackListInfo());
        AddFunction(AddBlackList, BlackListDetailUI3, page => page is { isMyProfile: false, isBlackList: false },
            page => BlackListDatas.RegistTask(page.playerNo, page.profileInfo.character_name ?? ""), BlackListOtherUI3);
        AddFunction(RemoveBlackList, BlackListMainUI8, page => page is { isMyProfile: false, isBlackList: true },
            page => BlackListDatas.RemoveTask(page.playerNo), BlackListOtherUI5);
        AddFunction(Report, BlackListReportUI1, page => !page.isMyProfile, page => page.ReportPlayer(), ProfileReportUI4);
    }

    // Reports a player. If the profile was opened from a line of the chat, that line is part of the report.
    IEnumerator ReportPlayer()
    {
        if (frameWindowController is ProfileWindowController { spokenLine: { } line })
        {
            var isOpen = true;
            ReportWindowController.Create(_ => isOpen = false, playerNo, profileInfo.character_name ?? "", line, Navigation);
            yield return new Until(() => !isOpen);
            yield break;
        }
        var dialog = ProfileReportDialogController.Create();
        dialog.UpdateContent(profileInfo);
        yield return dialog;
    }
}
