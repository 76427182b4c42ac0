using System.Collections;
using static StringTable;
using static StringTable.TableData;

// What has fallen is raised again by the owners of the fort.
public sealed partial class TowerAttackController
{
    const float REVIVE_COUNT_TIME = 10;

    SceneObject? m_dialog;

    static SiegeObjectData Things => GlobalResources.instance.siegeObjectData;

    /// <summary>Shows a place at which something can be raised.</summary>
    void CreateReviveObject(int objID)
    {
        if (Things.FindByID(objID) is not { isEnableRegenePoint: true } point || point.fieldNo != FieldNo
            || GlobalResources.instance.npcData.Find(Constants.GetValue(GameConstants.SIEGE_REGENE_NPC_NO, 0)) is not { } row)
            return;
        if (!IsAttackGuild)
            InformTextWindow.ShowText(GetStringTable(TowerAttackBattleUI5, SceneManager.inst.currentField?.field_jname));
        row.directionY = point.rotates.FirstOrDefault();
        StartTask(SceneManager.npcManager.AddNPCTaskSiegeObj(npc =>
        {
            if (npc is null)
                return;
            npc.siegeObjectID = objID;
            npc.SetPositionImmediate(point.positions[0], new(0, row.directionY, 0));
        }, row, objID));
    }

    /// <summary>Lets the player mend gates, or call a guardian back. Whoever falls meanwhile does neither.</summary>
    IEnumerator ObjReviveTask(int objID)
    {
        try
        {
            if (Things.FindByID(objID) is not { } point)
                yield break;
            if (Things.FindByPortalNo(point.portalNo).Exists(thing => thing.var_name == SiegeObjectElement.GuildGardian))
                yield return RecallTask(objID);
            else
                yield return WaitThen(TowerAttackBattleUI6, GetStringTable(TowerAttackBattleUI7), () => CommonApi.FortRepairStart(_ => { }, objID));
        }
        finally
        {
            if (m_dialog.Exists())
                m_dialog.Destroy();
        }
    }

    IEnumerator RecallTask(int objID)
    {
        GuardianData[] guardians = [];
        FacilityData[] facilities = [];
        var guild = default(GuildInfo);
        yield return CommonUtilBase.WhileConnecting(Load());
        if (guardians.Length == 0)
            yield break;
        var chosen = Array.Find(guardians, guardian => guardian.taking_state != 0) is { uid: > 0 } appointed ? appointed : guardians[0];
        var tables = GlobalResources.instance;
        var cost = tables.guildGuardianInfoListData.Find(chosen.mob_no)?.PriceToReturn(new GELM.GuildGuardianFacilityBuffData(facilities, tables).revivalGp, guardians.Length, Constants) ?? 0;
        var isMeant = false;
        var question = YesNoDialogWithFrame.Create(yes => isMeant = yes, FortGuardianReturns, string.Format(FortGuardianPrice, $"{cost:N0}"),
            GetStringTable(GuildGuardianUI48) + $"{guild.deliveryPoint:N0}");
        m_dialog = question.Object;
        yield return question;
        if (isMeant)
            yield return WaitThen(null, FortGuardianComes, () => CommonApi.GuildGuardianRebirth(_ => { }, chosen.uid, objID));

        IEnumerator Load()
        {
            yield return CommonApi.GuildGuardianGetInfoLAllAlli(all => guardians = all);
            yield return CommonApi.GuildGuardianGetFacilityInfo(all => facilities = all);
            yield return CommonApi.GetGuildInfoStart((info, _) => guild = info, 0, false);
        }
    }

    // Nothing happens when the player stops waiting.
    IEnumerator WaitThen(TableData? title, string message, Func<TaskHandle> act)
    {
        var isDone = false;
        var wait = CountDownOkDialog.Create(rest => isDone = rest is null, title is { } key ? GetStringTable(key) : FortGuardianReturns, message, GetStringTable(CancelUI1), REVIVE_COUNT_TIME);
        m_dialog = wait.Object;
        yield return wait;
        if (isDone)
            yield return act();
    }
}
