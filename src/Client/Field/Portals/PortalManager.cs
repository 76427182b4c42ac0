/// <summary>The portals of the current field.</summary>
public sealed partial class PortalManager : Component
{
    public const string RELESE_PORTAL_EFF_NAME = "pe_portal2_up", NOT_RELESE_PORTAL_EFF_NAME = "pe_portal5";

    readonly List<PortalController> portalList = [];

    public List<PortalController> Portal => portalList;
    public GameEvent<PortalController> onAdd { get; } = new();

    public PortalController AddPortal(PortalController portal)
    {
        portalList.Add(portal);
        onAdd.Raise(portal);
        return portal;
    }

    public void Remove(PortalController portal)
    {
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
        var at = reserve_potalList.FindIndex(reserve => reserve.raid_uid == uid);
        if (at >= 0)
            reserve_potalList.RemoveAt(at);
    }

    public bool ExistFromPortalId(int id) => portalList.Exists(portal => portal.m_portal_id == id);

    public PortalController? GetNear(Vector3 pos, float radius) => portalList.Find(portal => IsWithin(portal, pos, radius));

    /// <summary>The open portal in which somebody stands. Of a closed one the player is told why.</summary>
    public PortalController? GetCollidedPortal(Vector3 pos)
    {
        foreach (var portal in portalList)
        {
            if (!IsWithin(portal, pos, portal.m_collidedDist))
                continue;
            if (portal.m_unlockPortal)
                return portal;
            InformTextWindow.ShowText(StringTable.GetStringTable(StringTable.TableData.QuestPortalReleaseUI1), isDuplicationCheck: true, 1, 0.92f, 0.016f, 1);
        }
        return null;
    }

    public void PortalUnlockCheck() => portalList.ForEach(portal => portal.UnlockCheck());

    public void Reset()
    {
        foreach (var portal in portalList)
        {
            if (portal.Exists())
                portal.Object.Destroy();
        }
        portalList.Clear();
        reserve_potalList.Clear();
    }

    protected override void OnCreate()
    {
        if (GameSystem.inst is { questData: var quests })
            Follow(quests.onQuestReport, CheckAfterReport);
        Scenes.Opened += ForgetDestroyed;
    }

    protected override void OnUpdate() => BuildReserved();

    protected override void OnDestroy() => Scenes.Opened -= ForgetDestroyed;

    void CheckAfterReport(int questId) => PortalUnlockCheck();
    void ForgetDestroyed(Scene scene) => portalList.RemoveAll(portal => !portal.Exists());

    static bool IsWithin(PortalController portal, Vector3 pos, float radius) =>
        portal.Exists() && Vector3.Distance(portal.Transform.Position, pos) <= radius;
}
