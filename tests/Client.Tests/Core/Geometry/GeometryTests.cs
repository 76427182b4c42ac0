/// <summary>
/// Checks the geometry behind movement and attacks: distances, hit tests between spheres, capsules
/// and cones, and conversions from angles and input to directions. Most cases lie on an axis or
/// form 3-4-5 triangles, so the expected numbers can be worked out by hand. Several fix what
/// happens exactly at a limit, where swapping a strict comparison for a loose one would change who
/// gets hit.
/// </summary>
public class GeometryTests : GameTest
{
    static Vector3 X(float x) => new(x, 0, 0);

    [Fact]
    public void PositionCountsAsReachedWithinGivenDistance()
    {
        // The distance is exactly 5, and the limit itself counts as reached.
        Assert.True(CommonUtilBase.CheckReachedPosition(default, new(3, 4, 0), 5, false));
        Assert.False(CommonUtilBase.CheckReachedPosition(default, new(3, 4, 0), 4.99f, false));
        // With the last argument true, height is ignored, so 10 units straight up count as no
        // distance.
        Assert.True(CommonUtilBase.CheckReachedPosition(default, new(0, 10, 0), 1, true));
        // The point moves from the origin towards X(10) by the given length, but not past it: 3
        // gives X(3), and 20 stops at X(10).
        Assert.Equal((X(3), X(10)), (CommonUtilBase.GetHitPosition(X(10), default, 3), CommonUtilBase.GetHitPosition(X(10), default, 20)));
    }

    [Fact]
    public void MiddleOfIntersectingCirclesIsFound()
    {
        // The centers are 8 apart and the radii equal, so the circles cross at x = 5, and the
        // middle between the two crossings is (5, 1).
        var middle = CommonUtilBase.GetCenterCircle(new(1, 1), 5, new(9, 1), 5);
        Assert.Equal((5f, 1f), (MathF.Round(middle.X, 4), MathF.Round(middle.Y, 4)));
        // Radii of 1 cannot bridge a distance of 9. The result is then NaN, which callers have to
        // check for.
        Assert.True(float.IsNaN(CommonUtilBase.GetCenterCircle(default, 1, new(9, 0), 1).X));
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(1.01f, true)]
    public void SpheresThatOnlyTouchDoNotHit(float radius, bool hits)
    {
        Assert.Equal(hits, CommonUtilBase.HitTestSphereSphere(default, 1, X(2), radius, out var distance));
        Assert.Equal(2, distance);
    }

    /// <summary>
    /// The segment runs from x = 0 to 10. The points lie before its start, beside it and past its
    /// end; the last is 3 too far and 4 aside, hence 5.
    /// </summary>
    [Theory]
    [InlineData(-2, 0, 2)]
    [InlineData(5, 3, 3)]
    [InlineData(13, 4, 5)]
    public void CapsuleDistanceIsMeasuredFromItsNearestPoint(float x, float y, float distance)
    {
        Assert.Equal(distance, CommonUtilBase.DistancePointLine(default, X(10), new(x, y, 0)));
        Assert.True(CommonUtilBase.HitTestCapsuleSphere(new(x, y, 0), distance, default, X(10), 0.01f));
        // Here the two radii add up to just the distance, which is a touch and not a hit.
        Assert.False(CommonUtilBase.HitTestCapsuleSphere(new(x, y, 0), distance - 0.01f, default, X(10), 0.01f));
    }

    /// <summary>
    /// Not the ordinary distance to a segment: a point at 5 is 1 past the end at 4 and yet gives 0,
    /// while 0.8 past an end at 0.5 gives 0.3. Replacing it with the textbook formula would change
    /// which attacks hit.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0.8f, 0.3f)]
    [InlineData(4, 5, 0)]
    [InlineData(4, -2, 2)]
    [InlineData(-4, 3, 3)]
    public void DistanceToConeSideMatchesAttackRules(float end, float point, float distance) =>
        Assert.Equal(distance, CommonUtilBase.line_seg_point_distance(0, 0, end, 0, point, 0), 5);

    /// <summary>
    /// In the last two cases the sphere is 5 from the vertex and 60 degrees off the axis, 15
    /// degrees outside the cone. Its true distance to the side is 5 * sin 15°, about 1.29, but a
    /// radius of 1.35 still misses.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0.1f, true)]    // on the vertex
    [InlineData(0, 5, 0.1f, true)]    // on the axis
    [InlineData(0, 10.2f, 0.1f, false)]
    [InlineData(4, 5, 0.1f, true)]    // just inside 90 degrees
    [InlineData(0, -5, 0.1f, false)]
    [InlineData(4.3301f, 2.5f, 1.35f, false)] // near enough in space, but not by the measure the attacks are tuned with
    [InlineData(4.3301f, 2.5f, 1.45f, true)]
    public void SphereHitsConeOnlyWithinItsAngleAndRange(float x, float z, float radius, bool hits)
    {
        var center = new Vector3(1 + x, 0, z);
        Assert.Equal(hits, CommonUtilBase.HitTestConeSphere(
            center, radius, X(1), Vector3.UnitZ, MathF.PI / 2, 10, out var point));
        // A hit reports the point halfway between the sphere's center and the cone's vertex, and a
        // miss reports the zero vector.
        Assert.Equal(hits ? (center + X(1)) / 2 : default, point);
    }

    [Fact]
    public void PositiveYawPointsRightAndPositivePitchPointsDown()
    {
        Assert.Equal(Vector3.UnitZ, CommonUtilBase.QuaternionToDirection(Quaternion.Identity));
        Assert.Equal(1, CommonUtilBase.EulerAnglesToDirection(new(0, 90, 0)).X, 5);
        Assert.Equal(-1, CommonUtilBase.EulerAnglesToDirection(new(90, 0, 0)).Y, 5);
    }

    [Theory]
    [InlineData(0.1f, 0, 0, -1)]
    [InlineData(0, 5, 1, 0)]
    [InlineData(0, 0, 0, 0)]
    public void MovementInputFollowsCameraDirectionAlongGround(float h, float v, float x, float z)
    {
        // Without a main camera there is no direction to follow, so the result is zero whatever
        // the input.
        Assert.Equal(Vector3.Zero, CommonUtilBase.GetInputDirection(h, v));
        var eye = new SceneObject("eye") { Tag = Camera.MainTag };
        eye.Add<Camera>();
        // The camera looks along +X and 40 degrees down. Right is therefore -Z, and the tilt must
        // not reach the result: Y is exactly 0. Input of 0.1 or 5 gives length 1, and no input
        // stays zero.
        eye.Transform.LocalAngles = new Vector3(40, 90, 0);

        var direction = CommonUtilBase.GetInputDirection(h, v);
        Assert.Equal((x, 0f, z), (MathF.Round(direction.X, 4), direction.Y, MathF.Round(direction.Z, 4)));
    }
}
