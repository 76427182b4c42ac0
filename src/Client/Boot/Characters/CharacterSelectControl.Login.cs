using System.Collections;
using Morvik.Context.PlayerPrefsService;
using static StringTable;
using static StringTable.TableData;

public sealed partial class CharacterSelectControl
{
    const int FieldOfNobody = 40000;

    IEnumerator LoginTask()
    {
        if (selectCharaInfo.need_rename)
        {
            yield return RenameTask(selectCharaInfo);
            yield break;
        }
        if (Characters.FindLoginInfo(selectCharaInfo.inCharaNo) is not { } info)
        {
            yield return SceneChange.BackToTitle();
            yield break;
        }
        var field = selectCharaInfo.inFieldNo;
        if (field is not (0 or FieldOfNobody) && !TowerAttackController.CheckSiegeField(field) && !TowerAttackController.CheckAfterSiegeField(field))
        {
            var selection = ChannelSelectControl.ExecInTitle(info);
            yield return Until.Gone(selection);
            // Waits for the end of the login, because the other buttons are blocked only as long as this coroutine runs.
            yield return new Until(() => !NetManager.inst.isLoginExec);
            yield break;
        }
        if (PlannerSetting.instance.enableInternationalServer)
        {
            CommonApi.OverWriteCurrentServerInfo(GameConstants.internationalServerGroupNo);
            CommonApi.SaveLastLoginServer(info.PlayerNo, GameConstants.internationalServerGroupNo);
        }
        yield return NetManager.inst.FirstLoginLog(ApplicationConfig.FirstLaunchState.ClickLogin);
        NetManager.inst.StartLogin(info, isLogin: true, isTitleLogin: true, channel: 0, mapNo: field);
        // Another login follows if the server sends the character elsewhere meanwhile, for example because a battle has ended.
        yield return new Until(() => !NetManager.inst.isLoginExec);
    }

    IEnumerator RenameTask(ChrListResponsePacket.LoginCharacterInfo character)
    {
        var title = GetStringTable(RenameUI1);
        var name = "";
        while (name.Length == 0 || name == character.inCharaName)
        {
            var isGiven = false;
            yield return PlayerNameInputDialog.Create(entry => (name, isGiven) = (entry.input, entry.result), title, GetStringTable(CharacterCreateUI22),
                GetStringTable(CharacterCreateUI1), name, GetStringTable(EnterUI1), GetStringTable(BackUI1));
            if (!isGiven)
                yield break;
            if (name.Length == 0)
                yield return OkDialog.Create(null, title, GetStringTable(CharaNameChangeUI14));
            else if (name == character.inCharaName)
                yield return OkDialog.Create(null, title, GetStringTable(CharaNameChangeUI15));
        }
        var isConfirmed = false;
        yield return YesNoDialog.Create(isYes => isConfirmed = isYes, title, GetStringTable(RenameUI3, Markup.Escape(name)));
        if (!isConfirmed)
            yield break;

        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return NetManager.inst.StartAuth();
        yield return CommonApi.RenameSelfStart(answer => result = answer, character.inCharaNo, name);
        NetManager.inst.EndAuth();
        if (result != ServerApiResult.GAMEAPIRESULT_OK)
        {
            yield return OkDialog.Create(null, title, result switch
            {
                ServerApiResult.GAMEAPIRESULT_INVAILD_PARAMETER => GetStringTable(CharacterCreateUI22),
                ServerApiResult.GAMEAPIRESULT_TOO_MANY_AMOUNT => GetStringTable(CharacterCreateUI18),
                _ => ErrorUI2,
            });
            yield break;
        }
        character.need_rename = false;
        character.inCharaName = name;
        var characters = Characters.charaListRes!.inCharaInfo!;
        characters[Array.FindIndex(characters, entry => entry.inCharaNo == character.inCharaNo)] = character;
        SetCharaList();
        yield return CharaSelectTask(character, withScroll: true);
    }
}
