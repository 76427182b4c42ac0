using System.Collections;
using static ChrAddResponsePacket.ChrAddResult;
using static StringTable.TableData;
using static StringTable;

// Last steps of creating a character, from entering the name to the first login.
public partial class CharacterCreateControl
{
    const double PauseAfterPurchase = 2;

    /// <summary>IDs of the characters that the account had before this one was created.</summary>
    int[]? known;

    IEnumerator CreateTask()
    {
        var isGoingOn = false;
        yield return NameInputTask(isConfirmed => isGoingOn = isConfirmed);
        if (isGoingOn)
            yield return CheckLimit(isAllowed => isGoingOn = isAllowed);
        if (!isGoingOn)
            yield break;

        window.Gesture(Cheer);
        known ??= [.. (GameSystem.inst.charaListDatas.charaListRes?.inCharaInfo ?? []).Select(character => character.inCharaNo)];
        ChrAddResponsePacket? reply = null;
        yield return MakeCharaTask(answer => reply = answer);
        if (reply is null or { inResult: NAME_FAILED or NAME_EXIST })
            yield return FindMade(answer => reply = answer);
        if (reply is { inResult: SUCCESS })
            CharacterKey.Begin(reply.characterNo);
        if (reply is not { inResult: SUCCESS })
            yield return OkDialog.Create(null, GetStringTable(CharacterCreateUI19),
                reply is null ? SystemUI1 : GetStringTable(reply.inResult == NAME_FAILED ? CharacterCreateUI22 : CharacterCreateUI21));
        else if (alreadyExistChara)
        {
            GameSystem.inst.charaListDatas.newCharacterNo = reply.characterNo;
            yield return SceneChange.To(SceneChange.CharaSelect, FadeTime);
        }
        else
            yield return StartLoginTask(reply.characterNo);
    }

    // Asks for the name until the player has confirmed it.
    IEnumerator NameInputTask(Action<bool> resultAction)
    {
        TextInputDialog.Result? entry = null;
        for (var isMeant = false; !isMeant;)
        {
            yield return PlayerNameInputDialog.Create(result => entry = result, GetStringTable(CharacterCreateUI2), GetStringTable(CharacterCreateUI20),
                GetStringTable(CharacterCreateUI1), OfferName(), GetStringTable(EnterUI1), GetStringTable(BackUI1));
            if (entry is not { result: true })
            {
                resultAction(false);
                yield break;
            }
            if (entry.input.Length == 0)
            {
                yield return OkDialog.Tell(CharacterCreateUI19, CharacterCreateUI20);
                continue;
            }
            charaSetting.name = entry.input;
            yield return YesNoDialog.Create(yes => isMeant = yes, GetStringTable(CharacterCreateUI15), GetStringTable(CharacterCreateUI16, Markup.Escape(entry.input)));
        }
        resultAction(true);
    }

    // Suggests a name, so that players with a mouse or pad need not type one. If they return to this step later, a different name is
    // suggested, unless they have entered their own.
    string OfferName()
    {
        // The text with the suggested names contains the names for men first, then those for women.
        var offered = Array.ConvertAll(OfferedNames.Split(';'), names => names.Split(','));
        var fitting = charaSetting.curGender == GameConstants.SEX_MALE ? offered[0] : offered[^1];
        return charaSetting.name.Length > 0 && !offered.Any(names => names.Contains(charaSetting.name)) ? charaSetting.name
            : fitting[GameRandom.Range(0, fitting.Length)];
    }

    /// <summary>
    /// Checks whether the account can still create characters. If the list of characters is missing, the check is left to the server.
    /// </summary>
    IEnumerator CheckLimit(Action<bool> resultAction)
    {
        var max = GlobalResources.instance.constData.characterCreateMaxCount;
        if (max <= 0 || GameSystem.inst.charaListDatas.charaListRes is not { } list)
        {
            resultAction(true);
            yield break;
        }
        var isFull = list.charaCreateCount >= max && list.charaCreateLimitCount < 1;
        if (isFull && GlobalResources.instance.constData.chrCreateAddItemNo < 1)
        {
            yield return OkDialog.Create(null, "", GetStringTable(CharacterCreateUI30, max, list.charaCreateCount));
            resultAction(false);
            yield break;
        }
        var isConfirmed = isFirstCreate && !isFull;
        if (!isConfirmed)
            yield return YesNoDialog.Create(isYes => isConfirmed = isYes, "",
                GetStringTable(isFull ? CharacterCreateUI29 : CharacterCreateUI28, max, list.charaCreateCount, list.charaCreateLimitCount));
        if (isConfirmed && isFull)
            yield return BuyCreation(isBought => isConfirmed = isBought);
        resultAction(isConfirmed);
    }

    static IEnumerator BuyCreation(Action<bool> resultAction)
    {
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return AccountTicket.Buy(used => result = used, AccountTicket.Create);
        if (result == ServerApiResult.GAMEAPIRESULT_OK)
        {
            // Waits before requesting the characters again, because the game servers learn of the purchase of another character only after
            // a few seconds.
            CommonUtilBase.CreateConnectDialog();
            yield return new RealSeconds(PauseAfterPurchase);
            yield return GameSystem.inst.charaListDatas.UpdateCharaInfoWithAuth();
            CommonUtilBase.DeleteConnectDialog();
        }
        resultAction(result == ServerApiResult.GAMEAPIRESULT_OK);
    }

    IEnumerator MakeCharaTask(Action<ChrAddResponsePacket?> resultAction)
    {
        var look = CreateAvatarDisplay(charaSetting);
        yield return CommonUtilBase.WhileConnecting(CommonApi.MakePlayerStart(resultAction, charaSetting.name, look.sex_no, look.face_id_org, look.hair_id_org,
            look.hair_color_id_org, look.body_color_id_org, charaSetting.job, GlobalResources.instance.constData.defaultItemsSetNo));
        yield return null;
    }

    // Searches the account's characters for the new one. If the connection was lost, the server may have created it although no response
    // has arrived. Another attempt would then fail, because its name is taken.
    IEnumerator FindMade(Action<ChrAddResponsePacket> resultAction)
    {
        yield return CommonUtilBase.WhileConnecting(GameSystem.inst.charaListDatas.UpdateCharaInfoWithAuth());
        var made = Array.Find(GameSystem.inst.charaListDatas.charaListRes?.inCharaInfo ?? [],
            character => character.inCharaName == charaSetting.name && !known!.Contains(character.inCharaNo));
        if (made.inCharaNo > 0)
            resultAction(new() { inResult = SUCCESS, characterNo = made.inCharaNo });
    }

    static IEnumerator StartLoginTask(int characterNo)
    {
        yield return GameSystem.inst.charaListDatas.UpdateCharaInfoWithAuth();
        if (GameSystem.inst.charaListDatas.FindLoginInfo(characterNo) is { } info)
            yield return NetManager.inst.StartLogin(info, isLogin: true, isTitleLogin: true, channel: 0, mapNo: 0);
        else
            yield return SceneChange.BackToTitle(FadeTime);
    }
}
