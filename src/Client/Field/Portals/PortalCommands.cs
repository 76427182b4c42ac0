/*
 * Turns server messages into calls on the portal manager and on character movement. Register runs
 * when the module loads and ties command names to handlers, which read their arguments by index. A
 * position takes up three indices, so the value after Vector(0) is at index 3. Commands ending in
 * Near find their portal by a position and a radius instead of an ID.
 */
using System.Runtime.CompilerServices;

/// <summary>Commands by which the server adds, changes and removes portals.</summary>
static class PortalCommands
{
    /// <summary>
    /// Read anew at each use, so that registering at module load needs no manager yet.
    /// </summary>
    static PortalManager portals => SceneManager.portalManager;

    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.AddCommand("makePortal", Make);
        NetManager.AddCommand("DestroyPortal", args =>
        {
            // Waits until the login has finished before it removes a portal, because the map's portals are only created at the login's end.
            if (NetManager.inst.b_login_task_working)
                NetManager.deletePortalId.Add(args.Int(0));
            else
                portals.RemoveFromPortalId(args.Int(0));
        });
        NetManager.AddCommand("ShowPortal", args =>
        {
            // AddNewPortal returns null for a row that has to wait. BuildReserved then runs the
            // unlock check once it builds the portal.
            if (GlobalResources.instance.fieldPortalData.FindFromPortalId(args.Int(0)) is { } row && !portals.ExistFromPortalId(row.portal_id))
                portals.AddNewPortal(row)?.UnlockCheck();
        });
        NetManager.AddCommand("HidePortal", args => portals.RemoveFromPortalId(args.Int(0)));
        NetManager.AddCommand("HidePortalNear", args =>
        {
            if (portals.GetNear(args.Vector(0), args.Float(3)) is { } portal)
                portals.Remove(portal);
        });
        NetManager.AddCommand("SetPortalDisableNear", args => portals.SetPortalDisableNear(args.Vector(0), args.Float(3), args.Bool(4)));
        NetManager.AddCommand("SetPortalFloorIdNear", args => portals.SetPortalFloorIdNear(args.Vector(0), args.Float(3), args.Int(4)));
        NetManager.AddCommand("makePortal_uraid", args =>
        {
            // The height is adjusted first, because the reservation stores this position and the
            // portal is built from it later.
            var place = args.Vector(0);
            CommonUtilBase.AdjustHeight(ref place, 1000);
            portals.AddReserveNewUserRaidPortal(args.Int(3), 0, place, args.Int(4), args.Int(5), args.TryInt(6) ?? 0);
        });
        NetManager.AddCommand("delPortal_uraid", args => portals.RemoveFromPortalUserRaidUId(args.Int(0)));
        NetManager.AddCommand("swarp", args => NetManager.inst.MoveCharacterImmediate(args.Seat(0), args.Vector(1) + Vector3.UnitY));
        NetManager.AddCommand("syswarp", args =>
        {
            var place = args.Vector(1) + Vector3.UnitY;
            NetManager.inst.MoveCharacterImmediate(args.Seat(0), place);
            // Other characters' warps leave the portal at the destination as it is.
            if (PlayerController.inst.seatId == args.Seat(0))
                portals.ChangeNearPortal(place, PortalLooksType.Field);
        });
        NetManager.AddNotification("notify_portal_unlock_check", _ => portals.PortalUnlockCheck());
    }

    // Arguments: x, y, z, destination map, entrance on that map, an unused angle, portal ID.
    static void Make(string[] args)
    {
        var place = args.Length < 3 ? Vector3.Zero : args.Vector(0);
        var field = args.TryInt(3) ?? 0;
        // With seven or more arguments, indices 4 to 6 give a target position, which makes a
        // teleport within the map only if the map number is 0. In a dungeon with floors the map
        // number has no effect, as the floor is set by SetPortalFloorIdNear.
        if (GameSystem.inst.dungeonController is { hasFloors: true })
            portals.AddNewChallengePortal(field, 0, place);
        else
            portals.AddNewPortal(args.TryInt(8) ?? 0, field, 0, place, args.Length > 6 ? args.Vector(4) : null);
    }
}
