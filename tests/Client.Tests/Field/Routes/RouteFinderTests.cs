public sealed class RouteFinderTests : FieldTest
{
    readonly RouteFinder _routes = new();

    static void Wall(float x, float z, float width, float depth) =>
        new SceneObject("wall") { Layer = Layers.Find("Ground") }.Add(new BoxCollider { Center = new(x, 1, z), Size = new(width, 2, depth) });

    [Fact]
    public void GoesStraightWhereNothingStands() => Assert.Equal([new(9, 0, 4)], _routes.Find(new(0, 0.1f, 0), new(9, 0, 4)));

    [Fact]
    public void GoesAroundWallsWithoutTouchingThem()
    {
        Wall(0, 5, 12, 0.2f);
        Wall(6, 3, 0.2f, 4);
        var way = _routes.Find(new(0, 0.1f, 0), new(0, 0, 10));
        Assert.InRange(way.Count, 2, 6);
        Assert.Equal(new(0, 0, 10), way[^1]);
        var length = way.Prepend(Vector3.Zero).Zip(way, Vector3.Distance).Sum();
        Assert.InRange(length, 15, 20);
    }

    [Fact]
    public void ComesAsNearAsPossible()
    {
        Wall(8, 0, 0.2f, 8);
        Wall(16, 0, 0.2f, 8);
        Wall(12, 4, 8, 0.2f);
        Wall(12, -4, 8, 0.2f);
        Assert.InRange(_routes.Find(new(0, 0.1f, 0), new(12, 0, 0))[^1].X, 6.5f, 17.5f);
    }

    [Fact]
    public void GoesAroundThoseWhoStandThereButUpToWhoeverIsMeant()
    {
        (Vector3, float)[] bodies = [(new(0, 0, 0.4f), 1), (new(0, 0, 5), 1), (new(0, 0, 10), 1)];
        var way = _routes.Find(new(0, 0.1f, 0), new(0, 0, 10), bodies);
        Assert.Equal(new(0, 0, 10), way[^1]);
        Assert.Contains(way, corner => MathF.Abs(corner.X) is > 0.9f and < 2);
    }
}
