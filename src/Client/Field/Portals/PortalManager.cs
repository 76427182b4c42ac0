/*
 * Keeps the registered portals of the map, finds them by ID, raid or position, and creates and
 * destroys them. New portals pass through Build and end in AddPortal, which puts them in
 * portalList and raises onAdd. Portals that can't appear yet wait in reserve_potalList, which
 * OnUpdate works through. Quest reports and server notifications lead to PortalUnlockCheck, which
 * unlocks portals whose quests are done. Scene objects can vanish before their list entries, so
 * code here tests Exists before it uses them.
 */
using static PortalController.PortalType;
using static PortalLooksType;

public sealed partial class PortalManager : Component
{
    /// <summary>
    /// SetPortalDisable on a portal switches between these two effects.
    /// </summary>
    public const string RELESE_PORTAL_EFF_NAME = "pe_portal2_up", NOT_RELESE_PORTAL_EFF_NAME = "pe_portal5";

    /// <summary>
    /// The order matters: searches return the first match, which is the portal registered earliest.
    /// </summary>
    readonly List<PortalController> portalList = [];

    /// <summary>
    /// This is the list itself, not a copy, so it changes while portals come and go.
    /// </summary>
    public List<PortalController> Portal => portalList;
    public GameEvent<PortalController> onAdd { get; } = new();

    /// <summary>
    /// Callers fill in the portal's fields first, because onAdd is raised before this returns.
    /// </summary>
    public PortalController AddPortal(PortalController portal)
    {
        portalList.Add(portal);
        onAdd.Raise(portal);
        return portal;
    }

    public void Remove(PortalController portal)
    {
        // A portal that isn't in the list is left alone, so a second call for the same portal does
        // nothing.
        if (portalList.Remove(portal) && portal.Exists())
            portal.Object.Destroy();
    }

    public void RemoveFromPortalId(int id)
    {
        if (portalList.Find(portal => portal.m_portal_id == id) is { } portal)
            Remove(portal);
    }

    public void RemoveFromPortalUserRaidUId(int uid)
    {
        if (portalList.Find(portal => portal.m_UserRaidUID == uid) is { } portal)
            Remove(portal);
        // The raid may still be waiting for its portal. If the entry stayed, BuildReserved would
        // create the portal after its removal.
        var at = reserve_potalList.FindIndex(reserve => reserve.raid_uid == uid);
        if (at >= 0)
            reserve_potalList.RemoveAt(at);
    }

    /// <summary>
    /// Portals that are still waiting don't count.
    /// </summary>
    public bool ExistFromPortalId(int id) => portalList.Exists(portal => portal.m_portal_id == id);

    /// <summary>
    /// Returns the first portal within the radius, which need not be the nearest.
    /// </summary>
    public PortalController? GetNear(Vector3 pos, float radius) => portalList.Find(portal => IsWithin(portal, pos, radius));

    /// <summary>Returns the unlocked portal at which a character stands. If the portal is locked, tells the player why.</summary>
    public PortalController? GetCollidedPortal(Vector3 pos)
    {
        foreach (var portal in portalList)
        {
            // The radius is the portal's own, for example 1 metre by default and 1.8 metres for a
            // raid.
            if (!IsWithin(portal, pos, portal.m_collidedDist))
                continue;
            if (portal.m_unlockPortal)
                return portal;
            // The search goes on after this, so an unlocked portal that overlaps a locked one can
            // still be returned.
            InformTextWindow.ShowText(StringTable.GetStringTable(StringTable.TableData.QuestPortalReleaseUI1), isDuplicationCheck: true, 1, 0.92f, 0.016f, 1);
        }
        return null;
    }

    /// <summary>
    /// ForEach throws if the list changes while it runs, so UnlockCheck must not add or remove
    /// portals.
    /// </summary>
    public void PortalUnlockCheck() => portalList.ForEach(portal => portal.UnlockCheck());

    public void Reset()
    {
        // Remove would change the list during this loop, so objects are destroyed here and the
        // list is cleared afterwards.
        foreach (var portal in portalList)
        {
            if (portal.Exists())
                portal.Object.Destroy();
        }
        portalList.Clear();
        // Otherwise waiting portals would still appear after the reset.
        reserve_potalList.Clear();
    }

    protected override void OnCreate()
    {
        if (GameSystem.inst is { questData: var quests })
            Follow(quests.onQuestReport, CheckAfterReport);
        // OnDestroy must undo this, or the event would go on calling a destroyed manager.
        Scenes.Opened += ForgetDestroyed;
    }

    protected override void OnUpdate() => BuildReserved();

    protected override void OnDestroy() => Scenes.Opened -= ForgetDestroyed;

    void CheckAfterReport(int questId) => PortalUnlockCheck();
    /// <summary>
    /// Drops the entries whose objects are gone, for example with the previous scene.
    /// </summary>
    void ForgetDestroyed(Scene scene) => portalList.RemoveAll(portal => !portal.Exists());

    /// <summary>
    /// Exists comes first, so that the position of a destroyed portal is never read. A distance
    /// equal to the radius counts as within.
    /// </summary>
    static bool IsWithin(PortalController portal, Vector3 pos, float radius) =>
        portal.Exists() && Vector3.Distance(portal.Transform.Position, pos) <= radius;

    // Creation of portals: from the tables, on the server's order, and at the ends of rooms.

    /// <summary>
    /// Creates a portal from the tables. It is locked until its quests are checked. Returns null if its start time has not come yet.
    /// </summary>
    public PortalController? AddNewPortal(FieldPortalElement row)
    {
        // A row whose time is already over also fails this test; BuildReserved then discards its
        // entry.
        if (row.IsTime(Now))
            return CreateNormalPortal(row);
        reserve_potalList.Add(new() { reserve_type = PortalCreateReserve.ReserveType.TIME_LIMIT, pos = row.position, portalEle = row });
        return null;
    }

    public PortalController CreateNormalPortal(FieldPortalElement row)
    {
        // Build leaves m_unlockPortal false, which keeps GetCollidedPortal from returning the
        // portal before UnlockCheck.
        var portal = Build(row.position, NORMAL, Entrance, row.to_field_no, row.to_spwan_no);
        portal.m_portal_id = row.portal_id;
        portal.m_collidedDist = row.collided_dist;
        portal.m_IsMinimapEnable = row.is_minimap_enable;
        portal.UnlockQuestID1 = row.unlock_quest_id1;
        portal.UnlockQuestID2 = row.unlock_quest_id2;
        // A portal may have a different effect until its quests are completed.
        if ((row.no_release_effect_file_name.Length > 0 ? row.no_release_effect_file_name : row.effect_file_name) is { Length: > 0 } look)
            portal.SetPortalEffect(look);
        portal.SetReleaseEffect(row.effect_file_name);
        // The link's end is stored relative to the portal, so the portal must already be in place.
        // The link starts disabled and DispPortal enables it on unlocking.
        if (row is { to_field_no: 0 } && row.to_position != Vector3.Zero)
            portal.CreateNaVMeshLink(row.to_position);
        if (row.disp_name_tall > 0)
            portal.m_DispNameTall = row.disp_name_tall;
        // An empty name creates no overhead panel.
        portal.SetText(row.disp_name);
        if (row.isDispTimeLimit)
            portal.m_dispEndDate = row.dispEndDate;
        // Registered last, so that listeners get a portal with its row's values filled in.
        return AddPortal(portal);
    }

    public PortalController AddNewPortal(int toField, int toEnt, Vector3 pos, PortalLooksType looks = Entrance) =>
        AddPortal(CreatePortal(pos, NORMAL, looks, toField, toEnt));

    public PortalController AddNewPortal(int portalId, int toField, int toEnt, Vector3 pos, Vector3? sendPos = null)
    {
        var portal = CreatePortal(pos, NORMAL, Entrance, toField, toEnt);
        portal.m_portal_id = portalId;
        portal.sendPosition = sendPos;
        // CreatePortal has already unlocked the portal, so the link is enabled as soon as it is
        // made.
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
        portal.m_NextQuestID = nextQuestId;
        return AddPortal(portal);
    }

    /// <summary>Adds a portal to another floor of a dungeon. The server decides which floor it is.</summary>
    public PortalController AddNewChallengePortal(int toField, int toEnt, Vector3 pos)
    {
        var portal = CreatePortal(pos, CHALLENGE, Entrance, 0, toEnt);
        // The portal starts out disabled until SetPortalDisableNear enables it.
        portal.SetPortalDisable(true);
        return AddPortal(portal);
    }

    /// <summary>Creates an unlocked portal that is not registered yet.</summary>
    public PortalController CreatePortal(Vector3 pos, PortalController.PortalType type, PortalLooksType looks, int toField, int toEnt)
    {
        var portal = Build(pos, type, looks, toField, toEnt);
        portal.DispPortal(true);
        return portal;
    }

    /// <summary>
    /// Shared by portals from tables and by CreatePortal. It neither unlocks nor registers the
    /// portal, which is left to the callers.
    /// </summary>
    static PortalController Build(Vector3 pos, PortalController.PortalType type, PortalLooksType looks, int toField, int toEnt)
    {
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
        // Only challenge portals get the derived controller, which is why SetPortalFloorIdNear
        // replaces a portal of another type instead of converting it.
        var portal = type == CHALLENGE ? spot.Add<ChallengeDungeonPortalController>() : spot.Add<PortalController>();
        portal.Transform.Position = pos;
        portal.m_portalType = type;
        portal.m_toFieldNo = toField;
        portal.m_toEntransNo = toEnt;
        portal.SetPortalEffect(looks);
        return portal;
    }

    /// <summary>
    /// Server time, so that start and end dates don't depend on the player's clock.
    /// </summary>
    static DateTime Now => SceneManager.serverTimeManager.EmulationTime;
}
