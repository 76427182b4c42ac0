using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Starts and ends the skill boost, and shows an error message if the server refuses.</summary>
public static class SkillBoostExec
{
    /// <summary>Starts the skill boost. The callback receives true if the boost has started.</summary>
    public static IEnumerator UseSkillBoostExec(Action<bool>? dst, int skillBoostTableIdx = 0, bool isShortCut = false)
    {
        if (isShortCut)
            UIManager.stickActive = true;
        // The boost costs job experience, so update the displayed amount before starting it.
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetCharaStatusStart(status => PlayerController.inst.playerStatus.SetStatus(status)));
        if (isShortCut)
            UIManager.stickActive = false;

        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(TransferUseSkillBoost(reply => result = reply.Result, skillBoostTableIdx));
        if (result == GAMEAPIRESULT_OK)
            yield return TransfergetSkillBoostInfoList(Apply);
        else
            yield return UseErrorDialogExec(result);
        dst?.Invoke(result == GAMEAPIRESULT_OK);
    }

    /// <summary>Ends the skill boost. The callback receives true if the boost is over.</summary>
    public static IEnumerator CancelSkillBoostExec(Action<bool>? dst)
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(TransferCancelSkillBoost(reply => result = reply.result));
        // If the boost is already over, the server reports an invalid parameter. This counts as success.
        var isOver = result is GAMEAPIRESULT_OK or GAMEAPIRESULT_INVAILD_PARAMETER;
        if (isOver)
            yield return CommonUtilBase.WhileConnecting(TransfergetSkillBoostInfoList(Apply));
        else
            yield return CancelErrorDialogExec(result);
        dst?.Invoke(isOver);
    }

    /// <summary>Requests a boost of all skills. The given boost ID is ignored, because there is only one boost.</summary>
    public static TaskHandle TransferUseSkillBoost(Action<BoostAllSkillResponsePacket> dst, int skillBoostID) =>
        NetManager.inst.ExchangePacket(dst, new BoostAllSkillRequestPacket());

    public static TaskHandle TransfergetSkillBoostInfoList(Action<SkillBoostInfoResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new SkillBoostInfoRequestPacket());

    public static TaskHandle TransferCancelSkillBoost(Action<CancelSkillBoostResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new CancelSkillBoostRequestPacket());

    public static IEnumerator UseErrorDialogExec(ServerApiResult result) => ErrorDialog(SkillBoostUI28, result switch
    {
        GAMEAPIRESULT_BUFFEX_TOO_LOW_JEXP => SkillBoostUI30,
        GAMEAPIRESULT_BUFFEX_LIMIT_SAME_COUNT => SkillBoostUI29,
        _ => SystemExtUI2,
    });

    public static IEnumerator CancelErrorDialogExec(ServerApiResult result) => ErrorDialog(SkillBoostUI31, SystemExtUI2);

    /// <summary>Stores the boost state that the server has sent, and marks the shortcut buttons of boosted skills.</summary>
    public static void Apply(SkillBoostInfoResponsePacket info)
    {
        if (!PlayerController.inst.Exists() || ShortCutManager.m_inst is not { } shortcuts)
            return;
        PlayerController.inst.SetSkillBoostInfo(info);
        if (PlayerController.inst.isSkillBoost)
            shortcuts.InformSkillBoost(true);
    }

    static IEnumerator ErrorDialog(StringTable.TableData title, StringTable.TableData message) =>
        OkDialog.ShowDialog(null, StringTable.GetStringTable(title), StringTable.GetStringTable(message));
}
