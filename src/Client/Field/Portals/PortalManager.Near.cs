using static PortalController.PortalType;

// The server identifies some portals by a position near them.
public partial class PortalManager
{
    const float NearDistance = 5;

    /// <summary>Radius in metres of a portal's light, within which players can enter it.</summary>
    const float WidthOfLight = 1.8f;

    /// <summary>Replaces the portal near a position by one that looks different.</summary>
    public void ChangeNearPortal(Vector3 pos, PortalLooksType looks)
    {
        if (portalList.Find(near => near.Exists() && Vector3.Distance(near.Transform.Position, pos) < NearDistance) is not { } portal || portal.m_locksType == looks)
            return;
        AddNewPortal(portal.m_toFieldNo, portal.m_toEntransNo, portal.Transform.Position, looks);
        portalList.Remove(portal);
        portal.Object.DestroyNow();
    }

    /// <summary>Enables or disables the portal near a position. If there is none, it is created.</summary>
    public void SetPortalDisableNear(Vector3 pos, float radius, bool disable)
    {
        var portal = GetNear(pos, radius) ?? AddPortal(CreatePortal(pos, GameSystem.inst.dungeonController is { hasFloors: true } ? CHALLENGE : NORMAL, PortalLooksType.Entrance, 0, 0));
        portal.SetPortalDisable(disable);
    }

    /// <summary>Sets the dungeon floor to which the portal near a position leads. If there is none, it is created.</summary>
    public void SetPortalFloorIdNear(Vector3 pos, float radius, int floorId)
    {
        var old = GetNear(pos, radius);
        var portal = old is { m_portalType: CHALLENGE }
            ? old
            : AddNewChallengePortal(0, old?.m_toEntransNo ?? 0, old?.Transform.Position ?? pos);
        portal.ToFloorId = floorId;
        if (old is not null && old != portal)
            Remove(old);
    }
}
