using System.Collections;
using static StringTable.TableData;

// Characters can be created and deleted only after the account has completed the tutorial.
public sealed partial class CharacterSelectControl
{
    IEnumerator CharaCreateTask()
    {
        var isAllowed = false;
        yield return CheckTutorial(() => isAllowed = true);
        if (isAllowed)
            yield return SceneChange.To(SceneChange.CharaMaking, 0.3f);
    }

    IEnumerator UnlockSlotTask()
    {
        var isAllowed = false;
        yield return CheckTutorial(() => isAllowed = true);
        if (!isAllowed)
            yield break;
        ServerApiResult? result = null;
        yield return AccountTicket.Buy(used => result = used, AccountTicket.Slot);
        if (result is null)
            yield break;
        if (result == ServerApiResult.GAMEAPIRESULT_OK)
            yield return OkDialog.Tell(CharacterSelectUI21, CharacterSelectUI22);
        else
            yield return OkDialog.Tell(ReviveDialogUI13, CharacterSelectUI20);
        yield return UpdateCharaInfo();
        yield return CharaSelectTask(selectCharaInfo, withScroll: true);
    }

    static IEnumerator CheckTutorial(Action cleared)
    {
        var isCleared = false;
        yield return CommonApi.TutorialClearCheck(answer => isCleared = answer);
        if (isCleared)
            cleared();
        else
            yield return OkDialog.Tell(CharacterSelectUI41);
    }
}
