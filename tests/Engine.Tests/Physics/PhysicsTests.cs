namespace Engine.Tests;

public sealed class PhysicsTests : EngineTest
{
    static readonly int Ground = Layers.Mask("Ground");

    // A slope that rises along x, one in two, and a wall across it that faces to lower x.
    public PhysicsTests()
    {
        var heights = new float[11 * 11];
        for (var i = 0; i < heights.Length; i++)
            heights[i] = i % 11 * 0.5f;
        new MapGround
        {
            Name = "slope",
            Heights = new(Vector2.Zero, 1, 11, heights),
            Things = [new("Ground", [new(6, 0, 0), new(6, 9, 0), new(6, 9, 10), new(6, 0, 10)], [0, 2, 1, 0, 3, 2])],
        }.AddColliders(new SceneObject("map"));
    }

    [Theory]
    [InlineData(2, 9, 5, 0, -1, 0, 8f)]
    [InlineData(2, 9, 5, 0, -1, 0, null, 7f)]
    [InlineData(2, 0, 5, 0, 1, 0, null)]
    [InlineData(12, 9, 5, 0, -1, 0, null)]
    [InlineData(0, 8, 5, 1, 0, 0, 6f)]
    [InlineData(9, 8, 5, -1, 0, 0, null)]
    [InlineData(0, 2, 5, 1, 0, 0, 4f)]
    public void RaysMeetWhatFacesThem(float x, float y, float z, float toX, float toY, float toZ, float? distance, float length = 20)
    {
        var hit = Engine.Physics.Ray(new(x, y, z), new(toX, toY, toZ), length, Ground);
        Assert.Equal(distance, hit is { } found ? MathF.Round(found.Distance, 2) : null);
        Assert.Null(Engine.Physics.Ray(new(x, y, z), new(toX, toY, toZ), length, Layers.Mask("Water")));
    }

    [Fact]
    public void BodiesSlideAlongWalls()
    {
        var at = Engine.Physics.Slide(new(5, 2.5f, 5), new(3, 0, 2), radius: 0.4f, height: 1.8f, step: 0.4f, Ground);
        Assert.Equal((5.6f, 7f), (MathF.Round(at.X, 2), MathF.Round(at.Z, 2)));
        // Over the top, and from behind, there is no wall.
        Assert.Equal(8, Engine.Physics.Slide(new(5, 10, 5), new(3, 0, 0), 0.4f, 1.8f, 0.4f, Ground).X, 2);
        Assert.InRange(Engine.Physics.Slide(new(8, 4, 5), new(-3, 0, 0), 0.4f, 1.8f, 0.4f, Ground).X, 4, 5.1f);
    }
}
