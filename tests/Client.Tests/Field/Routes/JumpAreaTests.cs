/*
 * Checks where a jump area permits a jump, and how a character that walks to a goal by itself uses
 * portals and jumps. The direction rules are tested by asking CanJump directly. The walking tests
 * set the character's goal, let game time pass with Play, and then look at the requests that
 * reached the server and at the final position.
 */
using static NavMeshJumpArea.JumpDirectionType;

/// <summary>
/// Characters jump over obstacles at marked positions. In these tests a fence stands between z = 1 and z = 3, and the jump over it leads
/// along z.
/// </summary>
public sealed class JumpAreaTests : PlayerTest
{
    /// <summary>
    /// The end point of the link is relative to its object, so the jump leads from z = 1 to z = 3
    /// and ends lower by the given drop.
    /// </summary>
    static NavMeshJumpArea Area(NavMeshJumpArea.JumpDirectionType direction, bool isTwoWay, float drop = 0)
    {
        var place = new SceneObject("jump");
        place.Transform.Position = new(0, 0, 1);
        place.Add(new NavMeshLink { endPoint = new(0, -drop, 2), bidirectional = isTwoWay });
        return place.Add(new NavMeshJumpArea { jumpDirection = direction });
    }

    /// <summary>
    /// A one-way link forbids the way back even if the area allows both directions. A start at z =
    /// -2 is too far from the link. A target at z = 9 is too far beyond it on level ground, but is
    /// allowed if the jump leads 2 down.
    /// </summary>
    [Theory]
    [InlineData(Both, true, 0, 1, 3, true)]
    [InlineData(Both, true, 0, 3, 1, true)]
    [InlineData(Both, false, 0, 3, 1, false)]
    [InlineData(StartToEnd, true, 0, 3, 1, false)]
    [InlineData(EndToStart, true, 0, 1, 3, false)]
    [InlineData(EndToStart, true, 0, 3, 1, true)]
    [InlineData(Both, true, 0, -2, 3, false)]
    [InlineData(Both, true, 0, 1, 9, false)]
    [InlineData(Both, true, 2, 1, 9, true)]
    public void JumpAreaAllowsOnlyItsDirections(NavMeshJumpArea.JumpDirectionType direction, bool isTwoWay, float drop, float from, float to, bool isAllowed) =>
        Assert.Equal(isAllowed, Area(direction, isTwoWay, drop).CanJump(new(0, 0, from), new(0, -drop, to)));

    [Fact]
    public void AutomaticWalkUsesPortalToReachTargetBehindWall()
    {
        Wall(0, 5, 60, 0.2f);
        SceneManager.portalManager.AddNewPortal(1, 0, 0, new(3, 0, 3), sendPos: new(0, 0, 15));
        own.goal = new(0, 0, 20);
        Play(2);
        Assert.Equal("mapchange", Assert.Single(Heard<CommandRequestPacket>()).command);
        // The test plays the server's part and puts the character at the portal's destination. The
        // goal must survive this move, because the character still has 5 to walk.
        NetManager.inst.MoveCharacterImmediate(own.seatId, new(0, 0, 15));
        Play(2);
        Assert.InRange(Vector3.Distance(own.Transform.Position, new(0, 0.1f, 20)), 0, 0.5f);

        // A character that the server has moved elsewhere stays there, and no longer walks to its previous target.
        own.goal = new(0, 0, 30);
        NetManager.inst.MoveCharacterImmediate(own.seatId, new(0, 0, 10));
        Assert.Null(own.goal);
    }

    [Fact]
    public void AutomaticWalkJumpsOverObstacleInsteadOfLongDetour()
    {
        // The way around an end of this wall, at x = 20 or -20, is about 41 long, compared with 9
        // straight ahead.
        Wall(0, 2, 40, 0.2f);
        var area = Area(Both, isTwoWay: true);
        // This single frame lets the area become the current one before the character sets off.
        Play(Frame);
        Assert.Same(area, NavMeshJumpArea.Current);
        own.goal = new(0, 0, 9);
        Play(2.5);
        Assert.Single(Heard<JumpRequestPacket>());
        Assert.InRange(Vector3.Distance(own.Transform.Position, new(0, 0.1f, 9)), 0, 0.5f);
        Assert.Null(NavMeshJumpArea.Current);
    }
}
