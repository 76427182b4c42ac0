namespace LocalServer;

/// <summary>
/// The server knows which ground is free of obstacles. The example is a meadow that is nine metres long and wide, with a rock along x = 7,
/// a cart, a doorstep, two trees, a narrow wall, and the map's border along z = 7.5.
/// </summary>
public sealed class OpenGroundTests
{
    const int Size = 10;

    [Theory]
    [InlineData(5.4f, 5, true)]
    [InlineData(6.4f, 5, false)] // the foot of the rock
    [InlineData(8.5f, 5, false)] // behind it
    [InlineData(2, 2, false)] // in the cart
    [InlineData(2, 6, true)] // on the doorstep
    [InlineData(5, 1, false)] // in a tree
    [InlineData(5.4f, 2.5f, true)] // between two trees
    [InlineData(5, 4, false)] // in the other tree
    [InlineData(4, 8.5f, false)] // beyond the border
    [InlineData(20, 5, false)]
    public void OnlyReachableGroundIsFreeForSpawning(float x, float z, bool isFree) => Assert.Equal(isFree, Meadow().IsFree(new(x, 0, z)));

    // Otherwise, attacks from below would hit players who stand on an object, or none would hit those who only claim to.
    [Theory]
    [InlineData(2, 50, 2, 0.7f)] // above the cart
    [InlineData(0.6f, 50, 2, 0.7f)] // above its edge
    [InlineData(2, 0.4f, 2, 0.4f)] // climbing onto it
    [InlineData(5, 50, 6.4f, 2)] // above the narrow wall
    [InlineData(5, 50, 1, 0)] // above a tree
    [InlineData(5, -4, 5, 0)]
    public void PlayersCanOnlyBeOnGroundOrObjects(float x, float reported, float z, float height) =>
        Assert.Equal(height, Meadow().WithinReach(new(x, reported, z), above: 0).Y);

    static OpenGround Meadow()
    {
        var heights = new MapHeights(default, 1, Size, [.. Enumerable.Range(0, Size * Size).Select(i => i % Size == 7 ? 6f : 0)]);
        var border = new MapSurface("Background", [new(-1, -20, 7.5f), new(10, -20, 7.5f), new(10, 60, 7.5f), new(-1, 60, 7.5f)], [0, 1, 2, 0, 2, 3]);
        var wall = new MapSurface("Ground", [new(4, 2, 6.3f), new(6, 2, 6.3f), new(6, 2, 6.6f), new(4, 2, 6.6f)], [0, 2, 1, 0, 3, 2]);
        return new(new() { Name = "meadow", Heights = heights, Things = [Lid(1, 0.7f), Lid(5, 0.2f), Trunks(1, 4), wall, border] }, [Vector3.One]);
    }

    /// <summary>The sides of square trunks, which have neither top nor bottom.</summary>
    static MapSurface Trunks(params float[] places) => new("Ground",
        [.. places.SelectMany(z => (Vector3[])[new(4.4f, 0, z - 0.6f), new(5.6f, 0, z - 0.6f), new(5.6f, 0, z + 0.6f), new(4.4f, 0, z + 0.6f)])
            .SelectMany(corner => (Vector3[])[corner, corner with { Y = 3 }])],
        [.. places.SelectMany((_, trunk) => Enumerable.Range(0, 4).SelectMany(side =>
        {
            var (a, b) = (trunk * 8 + side * 2, trunk * 8 + (side + 1) % 4 * 2);
            return (int[])[a, b + 1, a + 1, a, b, b + 1];
        }))]);

    static MapSurface Lid(float z, float height) =>
        new("Ground", [new(1, height, z), new(3, height, z), new(3, height, z + 2), new(1, height, z + 2)], [0, 2, 1, 0, 3, 2]);
}
