/// <summary>
/// Checks the search for ground below or near a position, using one flat shelf at height 3 with
/// nothing before z = 1. Positions found on it have height 3.1, which is 0.1 above the surface.
/// </summary>
public sealed class GroundTests : GameTest
{
    /// <summary>Level ground at height 3, which begins at z = 1.</summary>
    public GroundTests() => new MapGround { Name = "shelf", Heights = new(new(-10, 1), 10, 3, [3, 3, 3, 3, 3, 3]) }.AddColliders(new SceneObject("map"));

    /// <summary>
    /// The range extends or shortens a built-in reach: from height 10 it takes 10 more to find the
    /// shelf, and -5 loses it from height 6. Ground above the start is found too, as from height 1.
    /// </summary>
    [Theory]
    [InlineData(6, 0, 3.1f)]
    [InlineData(1, 0, 3.1f)]
    [InlineData(10, 0, null)]
    [InlineData(10, 10, 3.1f)]
    [InlineData(6, -5, null)]
    public void GroundHeightIsFoundWithinSearchRange(float height, float range, float? ground) =>
        Assert.Equal(ground, CommonUtilBase.GetGroundHeight(new(0, height, 5), range));

    [Fact]
    public void NearestWalkableGroundIsFound()
    {
        // At z = 0 there is no ground above or below, so a greater range cannot help; the position
        // has to move sideways.
        var at = new Vector3(0, 3, 0);
        Assert.False(CommonUtilBase.AdjustHeight(ref at, 1000));
        Assert.True(CommonUtilBase.GetNearGroundPosition(ref at));
        Assert.Equal(new(0, 3.1f, 1.5f), at);
    }

    [Fact]
    public void GroundUnderFeetIsDetectedWithinTolerance()
    {
        Assert.True(CommonUtilBase.IsGrounded(new(0, 3.1f, 5), 0.2f));
        Assert.False(CommonUtilBase.IsGrounded(new(0, 3.1f, 5), 0));
        Assert.True(CommonUtilBase.testFooting(new(0, 3.4f, 5)));
        Assert.False(CommonUtilBase.testFooting(new(0, 3.5f, 5)));
    }
}
