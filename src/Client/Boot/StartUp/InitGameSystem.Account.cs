using System.Collections;
using Morvik.Context;
using Morvik.Context.PlayerPrefsService;

// Identifies the player and selects the account.
public sealed partial class InitGameSystem
{
    static IEnumerator SignIn()
    {
        yield return LoginAccount();
        yield return Morvik.CommonUtil.CheckMentenans(_ => { });
        yield return LoginSetting();
        UserFolders.VisitedAccount = ZovAuthService.dravonoID;
        ApplicationConfig.hasLostAccountKey = false;
        if (ZovAuthService.dravonoID == ApplicationConfig.lastAuthZovId)
            yield break;
        PaidShopUtil.DeleteCacheAll();
        ApplicationConfig.lastAuthZovId = ZovAuthService.dravonoID;
    }

    static IEnumerator LoginAccount()
    {
        var login = ZovAuthService.Login((result, _) =>
        {
            if (!ZovAuthService.isSuccess(result))
                return;
            AccountInfo.SetDravonoId(ZovAuthService.dravonoID);
            AccountInfo.SetDravonoToken(ZovAuthService.dravonoToken);
        });
        yield return login;
        if (ZovAuthService.dravonoID.Length > 0)
            yield break;
        // Tells the player why the account could not be opened: a file error, a full disk, a refusal or an unreachable server.
        yield return CommonApiBase.MessageBoxTask(login.Error is IOException or UnauthorizedAccessException ? login.Error.Message
            : ZovAuthService.isFull ? $"{StringTable.DiskIsFull}\n{StringTable.SystemUI5}"
            : ZovAuthService.isAnswered ? StringTable.SystemUI22 : $"{StringTable.SystemUI2}\n{StringTable.SystemUI5}");
        yield return CommonUtil.QuitTask();
    }

    static IEnumerator LoginSetting()
    {
        // Whether to tell the player that the key to their account is lost. An unknown account alone does not mean this, because on a
        // friend's server the same key belongs to a different account.
        var isLost = ApplicationConfig.hasLostAccountKey;
        while (true)
        {
            var server = ServerInfo.currentServerInfo!.ProxyGameServerHostPort;
            AccountListResponse? accounts = null;
            yield return Morvik.ServerAPI.GameAccountList(reply => accounts = reply, ZovAuthService.dravonoID, server.host ?? "", server.port);
            if (accounts is not { inResult: (int)ServerApiResult.GAMEAPIRESULT_OK })
            {
                // Shows the maintenance notice. If there is none, the server is not closed for maintenance, so the player is told that it
                // cannot be reached.
                var notice = Services.mentenansSettingService.setting.mentenansInfo;
                yield return CommonApiBase.MessageBoxTask(notice.text.Length > 0 ? notice.text : $"{StringTable.SystemUI2}\n{StringTable.SystemUI5}");
                yield return CommonUtil.QuitTask(notice.url);
            }
            var isKnown = false;
            yield return Morvik.ServerAPI.UniqIdExists(reply => isKnown = reply is { inResult: (int)ServerApiResult.GAMEAPIRESULT_OK }, ZovAuthService.dravonoID);
            AccountInfo.inst.accountNo = 0;
            if (Morvik.Core.Environment.isInheriting && !isKnown && (isLost || !ApplicationConfig.isInherited))
            {
                if (isLost)
                    yield return CommonApiBase.MessageBoxTask(StringTable.AccountKeyIsLost);
                isLost = false;
                yield return InheritingManager.Execute(isTaken => GameSystemBase.isDoneInherited = isTaken);
                ApplicationConfig.isInherited = true;
                yield return LoginAccount();
                continue;
            }
            if (accounts is { accountNos.Length: >= 2 })
            {
                var choice = GELM.GameLaunchAccountWindowController.Create();
                choice.UpdateContent(accounts);
                yield return Until.Gone(choice);
            }
            yield break;
        }
    }
}
