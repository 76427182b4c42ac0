namespace LocalServer;

/// <summary>A meadow of nine metres, with a rock along x = 7, a cart and a doorstep.</summary>
public sealed class OpenGroundTests
{
    const int Size = 10;

    [Theory]
    [InlineData(5.4f, 5, true)]
    [InlineData(6.4f, 5, false)] // the foot of the rock
    [InlineData(8.5f, 5, false)] // behind it
    [InlineData(2, 2, false)] // in the cart
    [InlineData(2, 6, true)] // on the doorstep
    [InlineData(20, 5, false)]
    public void NobodyAppearsWhereNobodyGets(float x, float z, bool isFree)
    {
        var heights = new MapHeights(default, 1, Size, [.. Enumerable.Range(0, Size * Size).Select(i => i % Size == 7 ? 6f : 0)]);
        var ground = new OpenGround(new() { Name = "meadow", Heights = heights, Things = [Lid(1, 0.7f), Lid(5, 0.2f)] }, [Vector3.One]);
        Assert.Equal(isFree, ground.IsFree(new(x, 0, z)));
    }

    static MapSurface Lid(float z, float height) =>
        new("Ground", [new(1, height, z), new(3, height, z), new(3, height, z + 2), new(1, height, z + 2)], [0, 2, 1, 0, 3, 2]);
}
