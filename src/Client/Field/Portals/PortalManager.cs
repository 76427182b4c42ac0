/// <summary>The portals of the current field.</summary>
public sealed partial class PortalManager : Component
{
    public List<PortalController> Portal { get; } = [];
    public GameEvent<PortalController> onAdd { get; } = new();

    public PortalController AddNewPortal(FieldPortalElement row)
    {
        var portal = CreatePortal(row.position, PortalController.PortalType.NORMAL, PortalLooksType.Entrance, row.to_field_no, row.to_spwan_no);
        (portal.m_portal_id, portal.m_collidedDist) = (row.portal_id, row.collided_dist);
        (portal.UnlockQuestID1, portal.UnlockQuestID2) = (row.unlock_quest_id1, row.unlock_quest_id2);
        portal.m_IsMinimapEnable = row.is_minimap_enable;
        return AddPortal(portal);
    }

    public PortalController AddNewPortal(int portalId, int toField, int toEnt, Vector3 pos, Vector3? sendPos = null)
    {
        var portal = CreatePortal(pos, PortalController.PortalType.NORMAL, PortalLooksType.Entrance, toField, toEnt);
        (portal.m_portal_id, portal.sendPosition) = (portalId, sendPos);
        return AddPortal(portal);
    }

    public PortalController AddNewMyTowerPortal(Vector3 pos) =>
        AddPortal(CreatePortal(pos, PortalController.PortalType.MYTOWER, PortalLooksType.Entrance, 0, 0));

    public PortalController AddNewChallengePortal(int toField, int toEnt, Vector3 pos) =>
        AddPortal(CreatePortal(pos, PortalController.PortalType.CHALLENGE, PortalLooksType.Entrance, toField, toEnt));

    /// <summary>Builds a portal that is not registered yet.</summary>
    public PortalController CreatePortal(Vector3 pos, PortalController.PortalType type, PortalLooksType looks, int toField, int toEnt)
    {
        var portal = new SceneObject($"portal({toField}:{toEnt})").Add<PortalController>();
        portal.Transform.Position = pos;
        (portal.m_portalType, portal.m_locksType, portal.m_toFieldNo, portal.m_toEntransNo) = (type, looks, toField, toEnt);
        return portal;
    }

    public PortalController AddPortal(PortalController portal)
    {
        Portal.Add(portal);
        portal.UnlockCheck();
        onAdd.Raise(portal);
        return portal;
    }

    public void Remove(PortalController portal)
    {
        if (Portal.Remove(portal) && portal.Exists())
            portal.Object.Destroy();
    }

    public void RemoveFromPortalId(int id)
    {
        if (Portal.Find(portal => portal.m_portal_id == id) is { } portal)
            Remove(portal);
    }

    public bool ExistFromPortalId(int id) => Portal.Exists(portal => portal.m_portal_id == id);

    public PortalController? GetNear(Vector3 pos, float radius) => Portal.Find(portal => IsWithin(portal, pos, radius));

    /// <summary>The open portal in which somebody stands.</summary>
    public PortalController? GetCollidedPortal(Vector3 pos) =>
        Portal.Find(portal => portal.m_unlockPortal && IsWithin(portal, pos, portal.m_collidedDist));

    public void PortalUnlockCheck()
    {
        foreach (var portal in Portal)
            portal.UnlockCheck();
    }

    public void Reset()
    {
        foreach (var portal in Portal)
            if (portal.Exists())
                portal.Object.Destroy();
        Portal.Clear();
    }

    static bool IsWithin(PortalController portal, Vector3 pos, float radius) =>
        portal.Exists() && Vector3.Distance(portal.Transform.Position, pos) <= radius;
}
