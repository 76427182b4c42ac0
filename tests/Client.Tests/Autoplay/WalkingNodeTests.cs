/*
 * Lets the player's character walk to a fixed goal through walls, to an NPC, or to an NPC with
 * another player already there. A test places the obstacles, gives a movement node to the
 * auto-guide controller, and plays long enough for the walk to end. IsRunning must be false after
 * success and failure alike, so isBlocked is what tells the two apart.
 */
using Morvik.AutoGuide.ActionNode;

/// <summary>Auto-play finds a route on foot.</summary>
public sealed class WalkingNodeTests : PlayerTest
{
    static readonly Vector3 Goal = new(0, 0, 12);

    [Fact]
    public void AutoPlayWalksAroundWallToTarget()
    {
        Wall(0, 6, 8, 1);
        var walk = new MoveActionNode(0, Goal);
        own.autoGuideController.StartNode(walk);
        Play(5);
        Assert.InRange(Vector3.Distance(own.Transform.Position, Goal), 0, 0.5f);
        Assert.False(own.autoGuideController.IsRunning);
        Assert.False(walk.isBlocked);
    }

    // If walls enclose the target, auto-play walks as near as it can, and does not wait there forever.
    [Fact]
    public void AutoPlayReportsUnreachableTarget()
    {
        // Walls at z 10 and 14 and at x -3 and 3 close a ring around Goal at (0, 0, 12).
        Wall(0, 10, 6, 1);
        Wall(0, 14, 6, 1);
        Wall(-3, 12, 1, 5);
        Wall(3, 12, 1, 5);
        var walk = new MoveActionNode(0, Goal);
        own.autoGuideController.StartNode(walk);
        Play(8);
        Assert.False(own.autoGuideController.IsRunning);
        Assert.True(walk.isBlocked);
    }

    [Fact]
    public void AutoPlayReachesNpcBehindObstacle()
    {
        GlobalResources.instance.npcData.Fill(new NPCElement { npcNo = 1, position = Goal, directionY = 180 });
        Wall(0, 10, 1.5f, 1.5f);
        // The node gets only the NPC's number, so the goal must come from the row in npcData.
        var walk = new MoveToNPCActionNode { TargetNPCNo = 1, MustArrive = true };
        own.autoGuideController.StartNode(walk);
        Play(8);
        Assert.False(own.autoGuideController.IsRunning);
        Assert.False(walk.isBlocked);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1000)]
    public void AutoPlayStandsBesidePlayerAlreadyAtNpc(int no)
    {
        GlobalResources.instance.npcData.Fill(new NPCElement { npcNo = 1, fieldNo = SceneManager.inst.currentField!.field_no, position = Goal, directionY = 180 });
        var friend = SceneManager.opcManager.AddNewOPC(new() { inSeatNumber = 5, inPlayerNo = no }, Goal - new Vector3(0, 0, 2), default, false);
        own.autoGuideController.StartNode(new MoveToNPCActionNode { TargetNPCNo = 1, MustArrive = true });
        Play(6);
        Assert.False(own.autoGuideController.IsRunning);
        // The friend stands at (0, 0, 10), 2 short of the NPC. The lower bound of 0.8 fails if the
        // two characters end up inside each other, and the limit of 3 from Goal fails if the walk
        // stops too early.
        Assert.InRange(Vector3.Distance(own.Transform.Position, friend.Transform.Position), 0.8f, 2);
        Assert.InRange(Vector3.Distance(own.Transform.Position, Goal), 0, 3);
    }
}
