using System.Collections;
using System.Runtime.CompilerServices;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Ends the tutorial: sets the character's home town, and moves the character to the map where the game begins.</summary>
public static class TutorialExitTransfer
{
    static ConstData Constants => GlobalResources.instance.constData;

    [ModuleInitializer]
    internal static void Register() => NpcServices.Add(NPCType.TutorialExit, (_, _) => StartContext(withoutDialog: true));

    public static IEnumerator StartContext(bool withoutDialog)
    {
        var isSure = withoutDialog;
        if (!withoutDialog)
            yield return YesNoDialog.Create(yes => isSure = yes,
                StringTable.GetStringTable(TutorialUI1), StringTable.GetStringTable(TutorialUI2),
                DialogBase.BackgroundType.Tint);
        if (!isSure)
        {
            EnableGamePlay();
            yield break;
        }
        var net = NetManager.inst;
        var field = Constants.homeFieldNo;
        var entrance = Constants.homeEntranceNo;
        var result = GAMEAPIRESULT_OK;
        if ((net.homeFieldNo, net.homeEntranceNo) != (field, entrance))
        {
            result = GAMEAPIRESULT_FAIL;
            yield return CommonUtilBase.WhileConnecting(CommonApi.ChangeHomeStart(answer => result = answer, field, entrance));
        }
        if (result != GAMEAPIRESULT_OK)
        {
            yield return OkDialog.Create(null, StringTable.GetStringTable(TutorialUI1), StringTable.SystemUI1);
            EnableGamePlay();
            yield break;
        }
        net.homeFieldNo = field;
        net.homeEntranceNo = entrance;
        GetTutorialAfterField(ref field, ref entrance);
        CommonApi.MapChange(field, entrance);
    }

    public static void EnableGamePlay()
    {
        SceneManager.invalidGamePlay = false;
        UIManager.MainUIVisible = true;
    }

    /// <summary>
    /// Replaces the given map and entrance with those where the game begins. If no constants are set for them, the given map and its first
    /// entrance are used.
    /// </summary>
    public static void GetTutorialAfterField(ref int fieldNo, ref int entranceNo) => (fieldNo, entranceNo) = Constants.tutorialAfterField is { } row
        ? (row.GetValue<int>(index: 0), row.GetValue<int>(index: 1))
        : (fieldNo, 1);
}
