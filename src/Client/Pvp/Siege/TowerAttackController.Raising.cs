using System.Collections;
using static PvController;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;

// Lets the owners of a fort repair its gates and revive its guardians during a siege.
public partial class TowerAttackController
{
    const float REVIVE_COUNT_TIME = 10;

    /// <summary>IDs of the repair spots that are already visible or still loading.</summary>
    readonly HashSet<int> revivePlaces = [];

    SceneObject? m_dialog;

    /// <summary>ID of the repair spot that the player is using; 0 for none.</summary>
    int busyAt;

    static SiegeObjectData Things => GlobalResources.instance.siegeObjectData;

    static bool IsPart(FieldPlayerController monster, string kind) => monster.monster is { monster_no: var no }
        && Things.FindAll(FieldNo).Exists(thing => thing.var_name == kind && thing.MobNos.Contains(no));

    // Players who return to a fort are told of its repair spots before their own game is ready to show them.
    static void ShowReviveObject(int objID)
    {
        if (m_inst is { state: not PvState.Non } battle)
            battle.CreateReviveObject(objID);
        else
            NetManager.inst.fortRepairSpots.Add(objID);
    }

    /// <summary>Shows a spot where the player can repair a gate or revive a guardian.</summary>
    void CreateReviveObject(int objID)
    {
        if (Things.FindByID(objID) is not { isEnableRegenePoint: true } point || point.fieldNo != FieldNo
            || GlobalResources.instance.npcData.Find(Constants.siegeRegeneNpcNo) is not { } row)
            return;
        if (!IsAttackGuild)
            InformTextWindow.ShowText(GetStringTable(TowerAttackBattleUI5, SceneManager.inst.currentField?.field_jname), isDuplicationCheck: true);
        // The server sends all repair spots again whenever a gate or guardian is destroyed. Skip those that are already known.
        if (!revivePlaces.Add(objID))
            return;
        StartTask(SceneManager.npcManager.AddNPCTaskSiegeObj(npc =>
        {
            if (npc is null)
                return;
            npc.siegeObjectID = objID;
            npc.SetPositionImmediate(point.positions[0], new(0, point.rotates.FirstOrDefault(), 0));
            if (!revivePlaces.Contains(objID))
                SceneManager.npcManager.DestroyNPC(npc);
        }, row, objID));
    }

    void DeleteReviveObject(int objID)
    {
        revivePlaces.Remove(objID);
        if (busyAt == objID && m_dialog.Exists())
            InformTextWindow.ShowText(FortSeenToByOthers);
        SceneManager.npcManager.DestroyNPCBySiegeObjID(objID);
    }

    /// <summary>Lets the player repair a gate or revive a guardian. This is interrupted if the player dies.</summary>
    IEnumerator ObjReviveTask(int objID)
    {
        busyAt = objID;
        // Attacks go on hitting the player. The server distrusts games that do not report them.
        SceneManager.invalidGamePlay = false;
        try
        {
            if (Things.FindByID(objID) is not { } point)
                yield break;
            if (Things.FindByPortalNo(point.portalNo).Exists(thing => thing.var_name == SiegeObjectElement.GuildGardian))
                yield return RecallTask(objID);
            else
                yield return WaitThen(TowerAttackBattleUI6, GetStringTable(TowerAttackBattleUI7), answer => CommonApi.FortRepairStart(answer, objID));
        }
        finally
        {
            busyAt = 0;
            if (m_dialog.Exists())
                m_dialog.Destroy();
        }
    }

    IEnumerator RecallTask(int objID)
    {
        GuardianData[]? guardians = null;
        FacilityData[] facilities = [];
        var guild = default(GuildInfo);
        yield return CommonUtilBase.WhileConnecting(Load());
        if (guardians is null)
            yield break;
        if (guardians.Length == 0)
        {
            yield return OkDialog.Create(null, FortGuardianReturns, FortWithoutGuardian);
            yield break;
        }
        var chosen = Array.Find(guardians, guardian => guardian.taking_state != 0) is { uid: > 0 } appointed ? appointed : guardians[0];
        var tables = GlobalResources.instance;
        var cost = tables.guildGuardianInfoListData.Find(chosen.mob_no)?.PriceToReturn(new GELM.GuildGuardianFacilityBuffData(facilities, tables).revivalGp, guardians.Length, Constants) ?? 0;
        var isMeant = false;
        var question = YesNoDialogWithFrame.Create(yes => isMeant = yes, FortGuardianReturns, string.Format(FortGuardianPrice, $"{cost:N0}"),
            GetStringTable(GuildGuardianUI48) + $"{guild.deliveryPoint:N0}");
        m_dialog = question.Object;
        question.yesButton.Interactable = guild.deliveryPoint >= cost;
        yield return question;
        if (isMeant)
            yield return WaitThen(null, FortGuardianComes, answer => CommonApi.GuildGuardianRebirth(answer, chosen.uid, objID));

        IEnumerator Load()
        {
            yield return CommonApi.GuildGuardianGetInfoLAllAlli(all => guardians = all);
            yield return CommonApi.GuildGuardianGetFacilityInfo(all => facilities = all);
            yield return CommonApi.GetGuildInfoStart((info, _) => guild = info, 0, false);
        }
    }

    // Shows a countdown, and sends the request only if the player waits until it ends.
    IEnumerator WaitThen(TableData? title, string message, Func<Action<ServerApiResult>, TaskHandle> act)
    {
        var isDone = false;
        var wait = CountDownOkDialog.Create(rest => isDone = rest is null, title is { } key ? GetStringTable(key) : FortGuardianReturns, message, GetStringTable(CancelUI1), REVIVE_COUNT_TIME);
        m_dialog = wait.Object;
        yield return wait;
        if (!isDone)
            yield break;
        var result = GAMEAPIRESULT_FAIL;
        yield return act(answer => result = answer);
        if (result != GAMEAPIRESULT_OK)
            InformTextWindow.ShowText(GetStringTable(SiegeMenuUI49));
    }
}
