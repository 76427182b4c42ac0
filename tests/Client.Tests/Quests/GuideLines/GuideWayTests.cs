public sealed class GuideWayTests : GuideLineTest
{
    static readonly Vector3 Goal = new(0, 0, 12);

    readonly GuideWay way = new();

    [Fact]
    public void ItLeadsAroundWallsAndStaysAsLongAsItIsWalked()
    {
        new SceneObject("wall") { Layer = Layers.Find("Ground") }.Add(new BoxCollider { Center = new(0, 1, 5), Size = new(6, 2, 0.4f) });
        Assert.False(way.Follow(Vector3.Zero, Goal));
        way.Find(Vector3.Zero, Goal);
        Assert.InRange(Vector3.Distance(way.Places[^1], Goal), 0, 0.2f);
        Assert.DoesNotContain(way.Places, place => MathF.Abs(place.X) < 3 && MathF.Abs(place.Z - 5) < 0.2f);
        Assert.All(way.Places.Zip(way.Places.Skip(1), Vector3.Distance), step => Assert.InRange(step, 0, 2 * GuideWay.Step));

        for (var i = 0; i < way.Places.Count; i++)
            Assert.True(way.Follow(way.Places[i] + new Vector3(0.5f, 0, 0), Goal));
        Assert.InRange(way.Reached, way.Places.Count - 3, way.Places.Count - 1);
        Assert.False(way.Follow(new(-20, 0, 0), Goal));
        way.Join(new(-20, 0, 0));
        Assert.True(way.Follow(new(-20, 0, 0), Goal));
        Assert.InRange(Vector3.Distance(way.Places[^1], Goal), 0, 0.2f);
        Assert.False(way.Follow(way.Places[^1], Vector3.Zero));
    }
}
