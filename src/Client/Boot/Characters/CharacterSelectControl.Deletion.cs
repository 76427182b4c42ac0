using System.Collections;
using static StringTable;
using static StringTable.TableData;

// Deletion of characters. Several questions and a wait of one minute prevent accidental deletions.
public sealed partial class CharacterSelectControl
{
    const float DeleteWait = 60, DeleteWaitOfDevelopers = 3;

    /// <summary>Response with the number of characters deleted today; null if deletions are not limited.</summary>
    AccountDailyCharacterDeleteCountResponsePacket? deleteInfoRes;

    /// <summary>Number of characters that an account may delete per day; below 1 there is no limit.</summary>
    static int deleteLimit => GlobalResources.instance.constData.characterDailyDelete;

    IEnumerator UpdateDeleteInfo()
    {
        deleteInfoRes = null;
        if (deleteLimit >= 1)
            yield return CommonApi.AccountCharacterTodayDeleteCount(reply => deleteInfoRes = reply);
    }

    IEnumerator CharaDeleteTask()
    {
        var title = GetStringTable(CharacterSelectUI9);
        var target = selectCharaInfo;
        var name = Markup.Escape(selectCharaInfo.inCharaName ?? "");
        var isGoingOn = false;
        yield return CheckTutorial(() => isGoingOn = true);
        if (isGoingOn && deleteInfoRes is not null)
            yield return CheckDeleteCount(title, isAllowed => isGoingOn = isAllowed);
        if (!isGoingOn)
            yield break;

        var question = GetStringTable(CharacterSelectUI10, name);
        if (deleteInfoRes is { } counted)
            question = $"{GetStringTable(CharacterSelectUI37, deleteLimit - counted.count, counted.remain_count)}\n{question}";
        List<string> questions = [question, GetStringTable(CharacterSelectUI16), GetStringTable(CharacterSelectUI17)];
        if (target.guild_name is { Length: > 0 } guild)
            questions.Insert(2, string.Format(target.is_alone_in_guild ? DeletionEndsGuild : DeletionLeavesGuild, name, Markup.Escape(guild)));
        foreach (var text in questions)
        {
            yield return Ask(text);
            if (!isGoingOn)
                yield break;
        }
        isGoingOn = false;
        yield return CountDownOkDialog.Create(left => isGoingOn = left is null, title, "", GetStringTable(CharacterSelectUI15),
            GameSystemBase.DevelopFlag ? DeleteWaitOfDevelopers : DeleteWait);
        if (isGoingOn)
            yield return Ask(GetStringTable(CharacterSelectUI18, name));
        if (isGoingOn)
            yield return Delete(target.inCharaNo, title, name);

        IWait Ask(string text)
        {
            // A dialog that is closed without an answer counts as "No".
            isGoingOn = false;
            return YesNoDialog.Create(isYes => isGoingOn = isYes, title, text).ForGood();
        }
    }

    /// <summary>
    /// Checks how many characters were deleted today. At the daily limit, no character can be deleted; after the free deletions, the player
    /// has to buy a ticket.
    /// </summary>
    IEnumerator CheckDeleteCount(string title, Action<bool> resultAction)
    {
        if (deleteInfoRes!.count >= deleteLimit)
        {
            yield return OkDialog.Create(null, title, GetStringTable(CharacterSelectUI28));
            resultAction(false);
            yield break;
        }
        if (deleteInfoRes.remain_count > 0)
            yield break;
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return AccountTicket.Buy(used => result = used, AccountTicket.Delete);
        if (result == ServerApiResult.GAMEAPIRESULT_OK)
        {
            CommonUtilBase.CreateConnectDialog();
            yield return NetManager.inst.StartAuth();
            yield return UpdateDeleteInfo();
            NetManager.inst.EndAuth();
            CommonUtilBase.DeleteConnectDialog();
        }
        resultAction(result == ServerApiResult.GAMEAPIRESULT_OK);
    }

    IEnumerator Delete(int characterNo, string title, string name)
    {
        var result = PacketResult.PACKET_RES_NG;
        yield return CommonUtilBase.WhileConnecting(CommonApi.DeletePlayerStart(answer => result = answer, characterNo));
        yield return OkDialog.Create(null, title, result == PacketResult.PACKET_RES_OK ? GetStringTable(CharacterSelectUI11, name) : SystemUI1);
        yield return UpdateCharaInfo();
        yield return SelectFirst();
    }
}
