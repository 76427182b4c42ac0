using static PortalController.PortalType;

// The server names some portals by a place near them.
public partial class PortalManager
{
    const float NearDistance = 5;

    /// <summary>As far as one sees a portal glow, one should be able to step into it.</summary>
    const float WidthOfLight = 1.8f;

    /// <summary>Replaces the portal near a place by one that looks otherwise.</summary>
    public void ChangeNearPortal(Vector3 pos, PortalLooksType looks)
    {
        if (portalList.Find(near => near.Exists() && Vector3.Distance(near.Transform.Position, pos) < NearDistance) is not { } portal || portal.m_locksType == looks)
            return;
        AddNewPortal(portal.m_toFieldNo, portal.m_toEntransNo, portal.Transform.Position, looks);
        portalList.Remove(portal);
        portal.Object.DestroyNow();
    }

    /// <summary>Shows whether a portal can be used; there is one from then on.</summary>
    public void SetPortalDisableNear(Vector3 pos, float radius, bool disable)
    {
        var portal = GetNear(pos, radius) ?? AddPortal(CreatePortal(pos, GameSystem.inst.dungeonController is { hasFloors: true } ? CHALLENGE : NORMAL, PortalLooksType.Entrance, 0, 0));
        portal.SetPortalDisable(disable);
    }

    /// <summary>Lets a portal lead to a floor of the dungeon; there is one from then on.</summary>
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
