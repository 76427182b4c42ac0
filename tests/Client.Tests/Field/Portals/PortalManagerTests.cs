/// <summary>
/// Checks which portals exist in the field and which of them a position touches. Portals are
/// created from table rows, by direct calls or by server commands, and all of them are looked up in
/// the portal manager held by SceneManager. Dates are compared with the emulated server time, which
/// the tests advance by stepping the game loop, so a portal appears or disappears only after a
/// step.
/// </summary>
public sealed class PortalManagerTests : FieldTest
{
    const int Quest = 70;

    static PortalManager portals => SceneManager.portalManager;

    static FieldPortalElement Row(int id, float x = 0) => new() { portal_id = id, position = new(x, 0, 0), to_field_no = 10101, collided_dist = 1 };

    [Fact]
    public void FirstOpenPortalWithinReachIsUsed()
    {
        var closed = portals.CreateNormalPortal(Row(1) with { unlock_quest_id1 = Quest });
        closed.UnlockCheck();
        var open = portals.AddNewPortal(2, 10101, 0, new(1, 0, 0));
        // Portal 3 is only 0.5 away from the origin and portal 2 is 1 away, yet portal 2 is
        // expected: the order of creation decides, not the distance.
        portals.AddNewPortal(3, 10101, 0, new(0.5f, 0, 0));
        Assert.Same(open, portals.GetCollidedPortal(Vector3.Zero));
        // This position is 1.01 away from portal 2 and 1.51 from portal 3, so it is just out of
        // reach of both.
        Assert.Null(portals.GetCollidedPortal(new(2.01f, 0, 0)));

        GameSystem.inst.questData.questInfoList.Add(new() { element = new() { questId = Quest } });
        // The quest report alone has to unlock portal 1. As the first one created, it then takes
        // precedence over portal 2.
        GameSystem.inst.questData.OnQuestReport(Quest);
        Assert.Same(closed, portals.GetCollidedPortal(Vector3.Zero));
    }

    [Fact]
    public void PortalsAppearAndDisappearByServerTime()
    {
        var now = SceneManager.serverTimeManager.EmulationTime;
        // The portal is due from 10 to 20 seconds. The steps below lead to 9 s (too early), 11 s
        // (due, but the character stands 1 away from it), 12 s (visible) and 21 s (over).
        var row = Row(1, 5) with { dispStartDate = now.AddSeconds(10), dispEndDate = now.AddSeconds(20) };
        Assert.Null(portals.AddNewPortal(row));
        GameLoop.Step(9);
        Assert.Empty(portals.Portal);
        // A new portal does not appear while a character stands on its position; it waits until the character has left.
        own.Transform.Position = new(4, 0, 0);
        GameLoop.Step(2);
        Assert.Empty(portals.Portal);
        own.Transform.Position = Vector3.Zero;
        GameLoop.Step(1);
        Assert.True(Assert.Single(portals.Portal).m_unlockPortal);
        GameLoop.Step(9);
        GameLoop.Step();
        Assert.Empty(portals.Portal);
    }

    [Fact]
    public void ServerCommandsCreateAndChangePortals()
    {
        net.DoCommand("makePortal", ["1", "2", "3", "10101", "4", "5", "6", "90", "8"]);
        var portal = Assert.Single(portals.Portal);
        Assert.Equal((new(1, 2, 3), 10101, new Vector3(4, 5, 6), 8), (portal.Transform.Position, portal.m_toFieldNo, portal.sendPosition, portal.m_portal_id));

        // The given position is 4 away from the portal and still counts as near. The list keeps a
        // single entry whose id is 0 instead of 8, so the portal is replaced and not joined by a
        // second one.
        portals.ChangeNearPortal(new(1, 2, 7), PortalLooksType.Field);
        Assert.Equal((0, PortalLooksType.Field), (Assert.Single(portals.Portal).m_portal_id, portals.Portal[0].m_locksType));
        net.DoCommand("SetPortalFloorIdNear", ["1", "2", "3", "1", "998"]);
        portal = Assert.Single(portals.Portal);
        Assert.Equal((PortalController.PortalType.CHALLENGE, 998), (portal.m_portalType, portal.ToFloorId));
        net.DoCommand("HidePortalNear", ["1", "2", "3", "1"]);
        Assert.Empty(portals.Portal);
    }
}
