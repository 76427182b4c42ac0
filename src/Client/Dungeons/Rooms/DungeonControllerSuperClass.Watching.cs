using System.Collections;
using static PlayerController;
using static StringTable.TableData;

// Support for spectators: a free camera, and loading the players' skills before they are first used.
public abstract partial class DungeonControllerSuperClass
{
    readonly HashSet<int> shortcutLoadedCharaNoList = [];
    Button? droneCameraButton;

    /// <summary>Creates a flying camera that spectators can control. If this is null, there is no button for it.</summary>
    public static Func<IRadiconController>? createDrone { get; set; }

    protected void DroneCameraButtonCreate()
    {
        if (countObj is null || createDrone is null)
            return;
        if (!droneCameraButton.Exists())
        {
            droneCameraButton = Register<Button>("GELM/Drone/DroneLaunchButton");
            droneCameraButton.Object.GetBelow<Text>()!.Value = StringTable.GetStringTable(WatchingCamUI1);
            droneCameraButton.OnClick.Add(LaunchDrone);
        }
        PutBeside(droneCameraButton.Object);
    }

    protected void DroneCameraButtonDelete()
    {
        if (!droneCameraButton.Exists())
            return;
        droneCameraButton.Object.Destroy();
        inst.radicon?.End();
        inst.radicon = null;
    }

    /// <summary>Loads the resources for all skills on a character's shortcut bar. Does this only once per character.</summary>
    protected void ShortcutLoadStart(int charaNo)
    {
        if (shortcutLoadedCharaNoList.Add(charaNo))
            StartTask(ShortcutLoadTask(charaNo));
    }

    static void LaunchDrone()
    {
        inst.radicon?.End();
        inst.radicon = createDrone!();
    }

    static IEnumerator ShortcutLoadTask(int charaNo)
    {
        ShortcutGroupInfoRsponsePacket? bar = null;
        yield return CommonApi.GetShortcutGroupInfoStart(reply => bar = reply, charaNo, GameConstants.CURRENT_SKILL_SHORTCUT_GROUP_NO);
        if (bar is not { result: ServerApiResult.GAMEAPIRESULT_OK } || SceneManager.opcManager.GetOPCByPlayerNo(charaNo) is not { } owner)
            yield break;
        var skills = (bar.info.pageS ?? []).SelectMany(page => page.dataS ?? [])
            .Where(slot => slot.type is ShortcutKind.Skill or ShortcutKind.LearnedSkill)
            .Select(slot => GlobalResources.instance.skillItemData.Find((int)slot.anything_no));
        CommonApi.LoadSkillResourceStart([.. skills.OfType<SkillItemElement>().Distinct()], owner);
    }
}
