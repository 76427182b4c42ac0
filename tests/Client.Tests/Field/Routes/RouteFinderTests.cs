/// <summary>
/// Checks the route search over obstacles that each test builds from box colliders in the Ground
/// layer. Find returns the corners of the route without its start, and IsComplete, Gap and
/// IsLanding then describe that latest search. The search draws on WalkMap, which explores the
/// surroundings in portions. Some tests explore it completely beforehand, so that the result does
/// not depend on how much is known.
/// </summary>
public sealed class RouteFinderTests : FieldTest
{
    readonly RouteFinder _routes = new();

    /// <summary>
    /// The position is set in the collider and the object itself stays at the origin. Moving the
    /// object's transform therefore shifts the wall by that amount.
    /// </summary>
    static SceneObject Wall(float x, float z, float width, float depth)
    {
        var wall = new SceneObject("wall") { Layer = Layers.Find("Ground") };
        wall.Add(new BoxCollider { Center = new(x, 1, z), Size = new(width, 2, depth) });
        return wall;
    }

    /// <summary>
    /// The four walls meet at the corners, so the court is closed and nothing can walk in or out.
    /// </summary>
    static void Court(float x, float z, float size)
    {
        foreach (var side in (float[])[-1, 1])
        {
            Wall(x + side * size / 2, z, 0.2f, size);
            Wall(x, z + side * size / 2, size, 0.2f);
        }
    }

    [Fact]
    public void RouteIsStraightWithoutObstacles() => Assert.Equal([new(9, 0, 4)], _routes.Find(new(0, 0.1f, 0), new(9, 0, 4)));

    [Fact]
    public void RouteAvoidsWalls()
    {
        Wall(0, 5, 12, 0.2f);
        Wall(6, 3, 0.2f, 4);
        var way = _routes.Find(new(0, 0.1f, 0), new(0, 0, 10));
        Assert.InRange(way.Count, 2, 6);
        Assert.Equal(new(0, 0, 10), way[^1]);
        // The start is not part of the route, so it is put in front before the distances are
        // added. Around the free end of the wall at x = -6 the shortest way is 2 * sqrt(6² + 5²),
        // about 15.6. The limit of 20 leaves room for some distance from the walls.
        var length = way.Prepend(Vector3.Zero).Zip(way, Vector3.Distance).Sum();
        Assert.InRange(length, 15, 20);
    }

    // The rim of the well is low, but its sides are too steep to walk up. The route has to lead around it.
    [Fact]
    public void RouteAvoidsLowRimThatIsTooSteep()
    {
        new SceneObject("rim") { Layer = Layers.Find("Ground") }.Add(new BoxCollider { Center = new(0, 0.3f, 5), Size = new(6, 0.6f, 3) });
        var way = _routes.Find(new(0, 0.1f, 0), new(0, 0, 10));
        Assert.True(_routes.IsComplete);
        // The top of the rim is at 0.6, so a corner above 0.3 would mean that the route climbs it.
        // The rim ends at x = 3 and x = -3, which is why one corner has to lie further out.
        Assert.All(way, corner => Assert.InRange(corner.Y, -0.1f, 0.3f));
        Assert.Contains(way, corner => MathF.Abs(corner.X) > 3);
    }

    [Theory]
    [InlineData(0.45f)]
    [InlineData(0.6f)]
    public void RoutesKeepEnoughDistanceFromLowObstacles(float height)
    {
        new SceneObject("stone") { Layer = Layers.Find("Ground") }.Add(new BoxCollider { Center = new(0, height / 2, 0), Size = new(1, height, 1) });
        var body = new SceneObject("body").Add<CapsuleController>();
        for (var x = 0.5f; x < 1.5f; x += 0.02f)
        {
            // Places where the map does not let a character stand are skipped, since routes do not
            // lead there.
            if (WalkMap.Stand(new(x, 0, 0)) is null)
                continue;
            body.Transform.Position = new(x, 0, 0);
            // The body moves only along z. If its x changes noticeably, it overlapped the stone
            // and was pushed out, which means that the map allowed a place too close to it.
            body.Move(new(0, 0, 0.01f));
            Assert.InRange(body.Transform.Position.X, x - 0.01f, x + 0.06f);
        }
    }

    // The portal that the character must use is behind it, in the direction away from the target.
    [Fact]
    public void RouteUsesPortalOnOppositeSideOfTarget()
    {
        Wall(0, 5, 40, 0.2f);
        // The link leads from z = -6 to z = 28, just before the target. This way needs about 8 of
        // walking, while the way around the wall needs more than 50.
        new SceneObject("portal") { Transform = { Position = new(0, 0, -6) } }.Add(new NavMeshLink { endPoint = new(0, 0, 34), bidirectional = false });
        var way = _routes.Find(new(0, 0.1f, 0), new(0, 0, 30));
        Assert.InRange(way[0].Z, -6.5f, -5.5f);
        Assert.True(_routes.IsLanding(way[1]));
        Assert.Equal(new(0, 0, 30), way[^1]);
    }

    // Each row describes a rock from which a jump down may be possible: one with a small flat top, one beside a wall, a large one, and one
    // as high as a roof.
    [Theory]
    [InlineData(0.8f, 9, 2)]
    [InlineData(0.8f, 0.45f, 2)]
    [InlineData(5, 9, 2)]
    [InlineData(5, 9, 6)]
    public void RouteLeadsDownFromRock(float size, float wall, float height)
    {
        Court(0, 0, 40);
        new SceneObject("rock") { Layer = Layers.Find("Ground") }.Add(new BoxCollider { Center = new(0, height / 2, 0), Size = new(size, height, size) });
        // Raising the wall by the height of the rock makes it stand level with the top. At 0.45 it
        // is right beside the edge of the small rock, which is at 0.4; at 9 it is out of the way.
        Wall(wall, 0, 0.2f, 3).Transform.Position = new(0, height, 0);
        foreach (var place in (Vector3[])[new(6, 0, 0), new(0, height, 0)])
        {
            // One call explores only a portion, so it is repeated until the map is known. The
            // ground and the top of the rock are explored separately.
            do
                WalkMap.Now.Explore(place);
            while (!WalkMap.Now.IsKnown);
        }
        var way = _routes.Find(new(0, height, 0), new(6, 0, 0));
        Assert.True(_routes.IsComplete);
        // The first corner has to lie on the ground close to the rock. For size 5 it must be 2.5
        // to 4.5 away from the origin, and since the length includes the height, a corner still on
        // top of the highest rock, at 6, would fail.
        Assert.InRange(way[0].Length(), size / 2, size / 2 + 2);
    }

    [Fact]
    public void UnreachableTargetGivesNearestRouteAndIsReported()
    {
        Court(12, 0, 8);
        Assert.InRange(_routes.Find(new(0, 0.1f, 0), new(12, 0, 0))[^1].X, 6.5f, 17.5f);
        Assert.False(_routes.IsComplete);
        // The target is 4 away from each wall of its court, so the nearest reachable place is
        // slightly more than 4 away.
        Assert.InRange(_routes.Gap, 4, 5.5f);
        // A target beyond the court can be reached, and the result of the failed search must not
        // persist.
        _routes.Find(new(0, 0.1f, 0), new(20, 0, 0));
        Assert.True(_routes.IsComplete);
    }

    [Fact]
    public void OpenedGateIsUsedForNextRoute()
    {
        var gate = Wall(0, 5, 12, 0.2f);
        Assert.InRange(_routes.Find(new(0, 0.1f, 0), new(0, 0, 10)).Count, 2, 6);
        // The same finder has already planned around the closed gate. It has to notice the change
        // and return the straight route, which has only one corner.
        gate.Active = false;
        Assert.Equal([new(0, 0, 10)], _routes.Find(new(0, 0.1f, 0), new(0, 0, 10)));
    }

    [Fact]
    public void MapExplorationIsSpreadOverFramesAndFindsReachableTargets()
    {
        Court(0, 0, 40);
        Court(8, 8, 6);
        var map = WalkMap.Now;
        Assert.Same(map, WalkMap.Now);
        do
        {
            var before = map.Looks;
            map.Explore(Vector3.Zero);
            // Every call has to make progress, or the loop would not end, but may make no more
            // than 300 looks, so that a single frame does not take too long.
            Assert.InRange(map.Looks - before, 1, 300);
        }
        while (!map.IsKnown);

        var known = map.Looks;
        // Only the second target can be reached: the first is inside the small closed court, and
        // the third is outside the large one.
        foreach (var goal in (Vector3[])[new(8, 0, 8), new(15, 0, 15), new(60, 50, 0)])
        {
            _routes.Find(new(-10, 0.1f, -10), goal);
            Assert.Equal(goal.X == 15, _routes.IsComplete);
        }
        // The surroundings have already been explored, so the search only checks the straight lines to the targets.
        Assert.InRange(map.Looks - known, 0, 100);
    }

    [Fact]
    public void PlayerStuckInGapIsLedOutInDifferentDirections()
    {
        Court(0, 0, 40);
        Court(0, 0, 4);
        foreach (var place in (Vector3[])[new(10, 0, 0), Vector3.Zero])
        {
            do
                WalkMap.Now.Explore(place);
            while (!WalkMap.Now.IsKnown);
        }
        var ways = Enumerable.Range(0, 8).Select(_ => _routes.Find(new(0, 0.1f, 0), new(10, 0, 10))).ToArray();
        Assert.All(ways, way => Assert.Equal(new(10, 0, 10), way[^1]));
        // The small court encloses the start, so no route is really free. Repeated searches with
        // the same finder must vary the first corner, which gives a stuck player several
        // directions to try.
        Assert.True(ways.Select(way => way[0]).Distinct().Count() > 3);
    }

    [Fact]
    public void RouteAvoidsStandingCharactersExceptTarget()
    {
        (Vector3, float)[] bodies = [(new(0, 0, 0.4f), 1), (new(0, 0, 5), 1), (new(0, 0, 10), 1)];
        // The first body almost covers the start and the last one stands on the target, and
        // neither may prevent the route. Only the middle one has to be passed, at roughly 1 to 2
        // to the side.
        var way = _routes.Find(new(0, 0.1f, 0), new(0, 0, 10), bodies);
        Assert.Equal(new(0, 0, 10), way[^1]);
        Assert.Contains(way, corner => MathF.Abs(corner.X) is > 0.9f and < 2);
    }
}
