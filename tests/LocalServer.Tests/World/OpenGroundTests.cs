namespace LocalServer;

/// <summary>
/// The server knows which ground is free of obstacles. The example is a meadow that is nine metres long and wide, with a rock along x = 7,
/// a cart, a doorstep, two trees, and the map's border along z = 7.5.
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
    public void OnlyReachableGroundIsFreeForSpawning(float x, float z, bool isFree)
    {
        var heights = new MapHeights(default, 1, Size, [.. Enumerable.Range(0, Size * Size).Select(i => i % Size == 7 ? 6f : 0)]);
        var border = new MapSurface("Background", [new(-1, -20, 7.5f), new(10, -20, 7.5f), new(10, 60, 7.5f), new(-1, 60, 7.5f)], [0, 1, 2, 0, 2, 3]);
        var ground = new OpenGround(new() { Name = "meadow", Heights = heights, Things = [Lid(1, 0.7f), Lid(5, 0.2f), Trunks(1, 4), border] }, [Vector3.One]);
        Assert.Equal(isFree, ground.IsFree(new(x, 0, z)));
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
