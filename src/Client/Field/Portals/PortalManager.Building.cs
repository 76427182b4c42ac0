/*
 * Builds portals and passes them to AddPortal, which registers them and tells the listeners. Build
 * makes the scene object, and CreatePortal also unlocks it. Portals from table rows use Build
 * directly and so stay locked until UnlockCheck runs. Rows outside their display time go to
 * reserve_potalList, from which BuildReserved creates them later.
 */
using static PortalController.PortalType;
using static PortalLooksType;

// Where portals come from: the tables, the server, and the ends of rooms.
public partial class PortalManager
{
    /// <summary>A portal of the tables; none while it is not its time. It stays closed until it is checked.</summary>
    public PortalController? AddNewPortal(FieldPortalElement row)
    {
        // Rows without a time limit are built at once, whatever their dates say.
        if (!row.isDispTimeLimit || IsTimeOf(row))
            return CreateNormalPortal(row);
        // The whole row is stored, since its dates decide later whether the portal is built or the
        // entry dropped.
        reserve_potalList.Add(new() { reserve_type = PortalCreateReserve.ReserveType.TIME_LIMIT, pos = row.position, portalEle = row });
        return null;
    }

    /// <summary>
    /// The result is registered but locked, so callers follow up with UnlockCheck.
    /// </summary>
    public PortalController CreateNormalPortal(FieldPortalElement row)
    {
        // CreatePortal would unlock the portal here, before its quests are checked.
        var portal = Build(row.position, NORMAL, Entrance, row.to_field_no, row.to_spwan_no);
        (portal.m_portal_id, portal.m_collidedDist, portal.m_IsMinimapEnable) = (row.portal_id, row.collided_dist, row.is_minimap_enable);
        (portal.UnlockQuestID1, portal.UnlockQuestID2) = (row.unlock_quest_id1, row.unlock_quest_id2);
        // Until its quests are done it may look closed.
        if ((row.no_release_effect_file_name.Length > 0 ? row.no_release_effect_file_name : row.effect_file_name) is { Length: > 0 } look)
            portal.SetPortalEffect(look);
        // Only stored here. UnlockCheck shows it once the quests are done, and only if the row
        // names at least one quest.
        portal.SetReleaseEffect(row.effect_file_name);
        if (row is { to_field_no: 0 } && row.to_position != Vector3.Zero)
            portal.CreateNaVMeshLink(row.to_position);
        // A height of 0 or less keeps the default of 4 metres.
        if (row.disp_name_tall > 0)
            portal.m_DispNameTall = row.disp_name_tall;
        portal.SetText(row.disp_name);
        // Without an end date the comparison in the portal's OnUpdate is never true, so the portal
        // stays.
        if (row.isDispTimeLimit)
            portal.m_dispEndDate = row.dispEndDate;
        return AddPortal(portal);
    }

    public PortalController AddNewPortal(int toField, int toEnt, Vector3 pos, PortalLooksType looks = Entrance) =>
        AddPortal(CreatePortal(pos, NORMAL, looks, toField, toEnt));

    public PortalController AddNewPortal(int portalId, int toField, int toEnt, Vector3 pos, Vector3? sendPos = null)
    {
        var portal = CreatePortal(pos, NORMAL, Entrance, toField, toEnt);
        (portal.m_portal_id, portal.sendPosition) = (portalId, sendPos);
        // True only for map 0 with a target position, so sendPos has a value inside the branch.
        if (portal.inFieldTeleport)
            portal.CreateNaVMeshLink(sendPos!.Value);
        return AddPortal(portal);
    }

    public PortalController AddNewMyTowerPortal(Vector3 pos) => AddPortal(CreatePortal(pos, MYTOWER, Entrance, 0, 0));
    public PortalController AddNewEvolutionPortal(Vector3 pos, int toField, int toEnt) => AddPortal(CreatePortal(pos, EVOLUTION, Entrance, toField, toEnt));
    public PortalController AddNewMapQuestPortal(Vector3 pos, int toField, int toEnt) => AddPortal(CreatePortal(pos, QUEST_MAP, Entrance, toField, toEnt));
    public PortalController AddNewEtcPortal(Vector3 pos, int toField, int toEnt) => AddPortal(CreatePortal(pos, ETC, Entrance, toField, toEnt));

    public PortalController AddNewGraidQuestNextPortal(Vector3 pos, int toField, int toEnt, int nextQuestId)
    {
        var portal = CreatePortal(pos, GRAID_QUEST_NEXT, Entrance, toField, toEnt);
        // Set before AddPortal, so that listeners of onAdd already see the quest.
        portal.m_NextQuestID = nextQuestId;
        return AddPortal(portal);
    }

    /// <summary>The way to another floor of a dungeon. The server decides to which.</summary>
    public PortalController AddNewChallengePortal(int toField, int toEnt, Vector3 pos)
    {
        // The map is passed as 0 whatever toField says; the destination is the floor in ToFloorId.
        var portal = CreatePortal(pos, CHALLENGE, Entrance, 0, toEnt);
        portal.SetPortalDisable(true);
        return AddPortal(portal);
    }

    /// <summary>Builds a portal that is open but not registered yet.</summary>
    public PortalController CreatePortal(Vector3 pos, PortalController.PortalType type, PortalLooksType looks, int toField, int toEnt)
    {
        var portal = Build(pos, type, looks, toField, toEnt);
        portal.DispPortal(true);
        return portal;
    }

    static PortalController Build(Vector3 pos, PortalController.PortalType type, PortalLooksType looks, int toField, int toEnt)
    {
        // The name shows the destination only for normal portals: map 12 and entrance 3 give
        // "portal(12:3)".
        var spot = new SceneObject(type switch
        {
            NORMAL => $"portal({toField}:{toEnt})",
            MYTOWER => "portal(MyTowerExit)",
            EVOLUTION => "portal(Evolution)",
            QUEST_MAP => "portal(QuestMap)",
            CHALLENGE => "portal(Challenge)",
            GRAID_QUEST_NEXT => "portal(GraidQuestNext)",
            USER_RAID => "portal(UserRaid)",
            _ => "portal(Etc)",
        });
        var portal = type == CHALLENGE ? spot.Add<ChallengeDungeonPortalController>() : spot.Add<PortalController>();
        portal.Transform.Position = pos;
        (portal.m_portalType, portal.m_toFieldNo, portal.m_toEntransNo) = (type, toField, toEnt);
        // Also records the look in m_locksType. Effects set by name later leave that value
        // unchanged.
        portal.SetPortalEffect(looks);
        return portal;
    }

    /// <summary>
    /// Both dates are inclusive, and the clock is read once for both comparisons.
    /// </summary>
    static bool IsTimeOf(FieldPortalElement row) =>
        SceneManager.serverTimeManager.EmulationTime is var now && now >= row.dispStartDate && now <= row.dispEndDate;
}
