public sealed class GuideWayTests : GuideLineTest
{
    static readonly Vector3 Goal = new(0, 0, 12);

    readonly GuideWay _way = new();

    [Fact]
    public void QuestRouteAvoidsWallsAndStaysStableWhileFollowed()
    {
        new SceneObject("wall") { Layer = Layers.Find("Ground") }.Add(new BoxCollider { Center = new(0, 1, 5), Size = new(6, 2, 0.4f) });
        Assert.False(_way.Follow(Vector3.Zero, Goal));
        _way.Find(Vector3.Zero, Goal);
        Assert.InRange(Vector3.Distance(_way.Places[^1], Goal), 0, 0.2f);
        Assert.DoesNotContain(_way.Places, place => MathF.Abs(place.X) < 3 && MathF.Abs(place.Z - 5) < 0.2f);
        Assert.All(_way.Places.Zip(_way.Places.Skip(1), Vector3.Distance), step => Assert.InRange(step, 0, 2 * GuideWay.Step));

        for (var i = 0; i < _way.Places.Count; i++)
            Assert.True(_way.Follow(_way.Places[i] + new Vector3(0.5f, 0, 0), Goal));
        Assert.InRange(_way.Reached, _way.Places.Count - 3, _way.Places.Count - 1);
        Assert.False(_way.Follow(new(-20, 0, 0), Goal));
        _way.Join(new(-20, 0, 0));
        Assert.True(_way.Follow(new(-20, 0, 0), Goal));
        Assert.InRange(Vector3.Distance(_way.Places[^1], Goal), 0, 0.2f);
        Assert.False(_way.Follow(_way.Places[^1], Vector3.Zero));
    }
}
