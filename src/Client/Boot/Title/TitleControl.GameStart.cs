/*
 * GameStartTask runs when the start button is pressed and stops early if a drawer was open, the
 * player is banned or the character list cannot be had. After that it chooses between creating a
 * first character automatically, the scene for making one, the scene for selecting one, and
 * logging in directly. Login serves both the last played character and a newly created one, and
 * looks either up in the shared list Characters. If automatic creation fails, the player is sent
 * to make a character by hand.
 */
using System.Collections;
using Morvik.Context.PlayerPrefsService;
using static ChrAddResponsePacket.ChrAddResult;
using static StringTable;
using static StringTable.TableData;

// Starts the game from the title screen: with the character that was played last, with another one, or with a new one.
public sealed partial class TitleControl
{
    /// <summary>
    /// Lowest ban level that blocks the start: level 1 still gets through, 2 and above do not.
    /// </summary>
    const int NoEntryBanLevel = 2;

    static CharacterListDatas Characters => GameSystem.inst.charaListDatas;

    IEnumerator GameStartTask()
    {
        // If a drawer was open, this press only closes it, and the player must press again to
        // start.
        if (window!.CloseDrawer())
            yield break;
        yield return Morvik.CommonUtil.CheckMentenans(_ => { });
        if (NetManager.inst.banLv >= NoEntryBanLevel)
        {
            yield return TellBan();
            yield break;
        }
        FadeView.instance.SetColor(Color.Black);
        // The list is requested only if it has not been loaded yet. If it is still null
        // afterwards, the player gets a message and stays on the title screen.
        if (!Characters.initialized)
            yield return Characters.UpdateCharaInfoWithAuth();
        if (Characters.charaListRes is not { } list)
        {
            yield return OkDialog.Create(null, "", SystemUI1);
            yield break;
        }
        if (list.charaCreateCount < 1 && GlobalResources.instance.constData.enableAutoCreateFirstChara)
        {
            yield return AutoCreateFirstCharacter();
            yield break;
        }
        // Stays false unless the callback says otherwise, so without an answer the tutorial counts
        // as not done.
        var isTutorialDone = false;
        yield return CommonApi.TutorialClearCheck(isDone => isTutorialDone = isDone);
        // No characters leads to making one. With two characters and the tutorial done, the player
        // selects one; with the tutorial not done, the last played character is logged in without
        // asking.
        if (list.inChrNum == 0)
            yield return SceneChange.To(SceneChange.CharaMaking);
        else if (isTutorialDone)
            yield return SceneChange.To(SceneChange.CharaSelect);
        else
            yield return Login(list.inLastLoginCharacterNo);
    }

    /// <summary>
    /// Tells the player why the game does not start, with a different text during an inspection.
    /// Answering yes opens the contact page.
    /// </summary>
    static IEnumerator TellBan()
    {
        var isAsking = false;
        yield return YesNoDialog.Create(isYes => isAsking = isYes, GetStringTable(TitleUI14),
            GetStringTable(NetManager.inst.isInspection ? CharacterSelectUI36 : TitleUI15), GetStringTable(TitleUI2), GetStringTable(TableData.CloseUI1));
        if (isAsking)
            yield return WebViewTask("/shop_contact/");
    }

    static IEnumerator Login(int characterNo)
    {
        // A number that is not in the list leads back to the title instead of a login.
        if (Characters.FindLoginInfo(characterNo) is { } info)
            yield return NetManager.inst.StartLogin(info, isLogin: true, isTitleLogin: true, channel: 0, mapNo: 0);
        else
            yield return SceneChange.BackToTitle();
    }

    /// <summary>Creates the first character automatically, so that new players can start at once. They choose its name later.</summary>
    IEnumerator AutoCreateFirstCharacter()
    {
        // Remains null if no answer arrives, which counts as a failure below.
        ChrAddResponsePacket? reply = null;
        CommonUtilBase.CreateConnectDialog();
        try
        {
            yield return NetManager.inst.FirstLoginLog(ApplicationConfig.FirstLaunchState.BeginCharMake);
            yield return CommonApi.KpiCallTask(KpiEventRequest.KpiType.MakingSetup);
            var look = CharacterCreateControl.CreateAvatarDisplay(default);
            yield return CommonApi.MakePlayerStart(answer => reply = answer, "", look.sex_no, look.face_id_org, look.hair_id_org,
                look.hair_color_id_org, look.body_color_id_org, jobNo: 1, GlobalResources.instance.constData.defaultItemsSetNo);
            if (reply is { inResult: SUCCESS })
            {
                CharacterKey.Begin(reply.characterNo);
                Preferences.Set(GameConstants.FIRST_LOGIN_PLEASE_TOUCH + reply.characterNo, 1);
                // Login finds the character through this list, so it must be reloaded before the
                // new number can be found.
                yield return Characters.UpdateCharaInfoWithAuth();
            }
        }
        finally
        {
            // In a finally block so that the connecting dialog also goes away when a step throws.
            // Login and the error dialog come after it and are not covered by it.
            CommonUtilBase.DeleteConnectDialog();
        }
        if (reply is { inResult: SUCCESS })
        {
            yield return Login(reply.characterNo);
            yield break;
        }
        // A rejected name has its own text; other failures, including a missing reply, share one.
        yield return OkDialog.Create(null, GetStringTable(CharacterCreateUI19),
            GetStringTable(reply is { inResult: NAME_FAILED } ? CharacterCreateUI22 : CharacterCreateUI21), layer: CanvasManager.Layer.Alert);
        yield return SceneChange.To(SceneChange.CharaMaking);
    }
}
