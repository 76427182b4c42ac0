// Some portals are created later: when their start time comes, or when the player has moved away from their position.
public partial class PortalManager
{
    public sealed record PortalCreateReserve
    {
        public enum ReserveType { USER_RAID, TIME_LIMIT }

        /// <summary>
        /// TryBuild doesn't read this; it tells the two kinds apart by whether portalEle is set.
        /// </summary>
        public ReserveType reserve_type;
        public Vector3 pos;
        public int toField, toEnt;
        public string name = "";
        public float DispNameTall;
        public int raid_uid, raid_id;

        /// <summary>Minimum distance in metres between the player and a new portal, so that players do not enter it by accident.</summary>
        public float create_skip_dist = 2;
        public FieldPortalElement? portalEle;
    }

    readonly List<PortalCreateReserve> reserve_potalList = [];

    public void AddReserveNewUserRaidPortal(int toField, int toEnt, Vector3 pos, int raidUid, int receptionIndex, int raidId = 0)
    {
        // A raid has at most one portal, standing or waiting, so a repeated command does nothing.
        if (portalList.Exists(portal => portal.m_UserRaidUID == raidUid) || reserve_potalList.Exists(reserve => reserve.raid_uid == raidUid))
            return;
        reserve_potalList.Add(new()
        {
            pos = pos, toField = toField, toEnt = toEnt, raid_uid = raidUid, raid_id = raidId, DispNameTall = 2.5f,
            name = StringTable.GetStringTable(StringTable.TableData.UserRaidUI1, receptionIndex),
        });
    }

    void BuildReserved()
    {
        // Without a player there is no distance to measure, so the entries wait.
        if (reserve_potalList.Count == 0 || !PlayerController.inst.Exists())
            return;
        // Runs backwards, because RemoveAt shifts the later entries down.
        for (var i = reserve_potalList.Count - 1; i >= 0; i--)
        {
            var reserve = reserve_potalList[i];
            // A row whose end has passed is dropped without ever being built.
            if (reserve.portalEle is { } past && past.dispEndDate < Now)
                reserve_potalList.RemoveAt(i);
            else if (Vector3.Distance(PlayerController.inst.Transform.Position, reserve.pos) > reserve.create_skip_dist && TryBuild(reserve))
                reserve_potalList.RemoveAt(i);
        }
    }

    /// <summary>
    /// Returns false if the entry must stay in the list for another try.
    /// </summary>
    bool TryBuild(PortalCreateReserve reserve)
    {
        if (reserve.portalEle is { } row)
        {
            if (!row.IsTime(Now))
                return false;
            // CreateNormalPortal leaves the portal locked, and no command follows that would check
            // it.
            CreateNormalPortal(row).UnlockCheck();
            return true;
        }
        var portal = CreatePortal(reserve.pos, PortalController.PortalType.USER_RAID, PortalLooksType.Entrance, reserve.toField, reserve.toEnt);
        portal.m_UserRaidUID = reserve.raid_uid;
        portal.m_DispNameTall = reserve.DispNameTall;
        // At 1.8 metres this is less than the 2 metres of create_skip_dist, so a player just far
        // enough away for the portal to appear is still outside it.
        portal.m_collidedDist = WidthOfLight;
        // Without a row or an effect name, the Entrance look from CreatePortal remains.
        if (GlobalResources.instance.userRaidData.Find(reserve.raid_id) is { portal_effect: { Length: > 0 } effect })
            portal.SetPortalEffect(effect);
        portal.SetText(reserve.name);
        AddPortal(portal);
        return true;
    }
}
