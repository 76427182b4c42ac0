using System.Collections;
using System.Runtime.CompilerServices;

/// <summary>Requests the daily gifts at each login, and stores them until the player looks at them.</summary>
public sealed class LoginBonusReceive
{
    public bool isComeBackChecked { get; private set; }
    public ComeBackCheckResponsePacket[]? comebacks { get; private set; }
    public ExtraLoginBonusResponsePacket? extraLoginResponse { get; private set; }
    public LoginBonusGetResponsePacket? loginBonusResponse { get; private set; }

    public void StartLoginBonusRequest(bool isTitleLogin) => CoroutineManager.Shared.StartTask(StartLoginBonusRequestInternal(isTitleLogin));

    public void ClearLoginBonusInfo()
    {
        comebacks = null;
        extraLoginResponse = null;
        loginBonusResponse = null;
    }

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => GameSystem.inst.loginBonusReceive.ClearLoginBonusInfo());

    IEnumerator StartLoginBonusRequestInternal(bool isTitleLogin)
    {
        var isReceived = false;
        MenuIconExec.DeleteIcon(MenuIconDatas.IconKind.LoginBonus);
        if (!isComeBackChecked)
        {
            yield return CommonApi.ComeBackChecks(replies =>
            {
                if (replies.Length == 0)
                    return;
                comebacks = replies;
                isReceived = true;
            });
            isComeBackChecked = true;
        }
        if (isTitleLogin)
        {
            yield return CommonApi.ExtraLoginBonusCheck(reply =>
            {
                if (reply is not { result: ServerApiResult.GAMEAPIRESULT_OK, message.Length: > 0 })
                    return;
                extraLoginResponse = reply;
                isReceived = true;
            });
        }
        yield return CommonApi.LoginBonusGetStart(reply =>
        {
            if (!reply.dailyLoginBonusInfo.isGetBonus && !reply.totalLoginBonusInfo.isGetBonus)
                return;
            loginBonusResponse = reply;
            isReceived = true;
        }, 0);
        if (comebacks is not null || extraLoginResponse is not null || loginBonusResponse is not null)
            MenuIconExec.AddIcon(MenuIconDatas.IconKind.LoginBonus);
        if (!isReceived)
            yield break;
        InformTextWindow.ShowText(StringTable.GetStringTable(StringTable.TableData.LoginBonusUI26));
        PlayerController.inst?.AddEffectStock(PlayerController.EffectType.RareDrop);
    }
}
