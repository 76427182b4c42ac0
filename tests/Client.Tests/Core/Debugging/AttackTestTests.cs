/// <summary>
/// Checks the attack debugging tool: conversion between directions and angles, and the size of the
/// preview shapes for hit areas. Theta turns from the x axis towards z, phi is the height above
/// that plane, and a zero vector gives zero angles.
/// </summary>
public class AttackTestTests : GameTest
{
    [Theory]
    [InlineData(1, 0, 0, 1, 0, 0)]
    [InlineData(0, 0, 2, 2, MathF.PI / 2, 0)]
    [InlineData(0, -3, 0, 3, 0, -MathF.PI / 2)]
    [InlineData(0, 0, 0, 0, 0, 0)]
    public void DirectionsConvertToAnglesAndBack(float x, float y, float z, float length, float theta, float phi)
    {
        Assert.Equal(new(length, theta, phi), AttackTest.cartesianCoord2polarCoord(x, y, z));
        // The way back uses a tolerance because the cosine of a rounded pi / 2 is not exactly 0.
        Assert.True(Vector3.Distance(new(x, y, z), AttackTest.polarCoord2cartesianCoord(length, theta, phi)) < 1e-5f);
    }

    [Fact]
    public void HitAreaPreviewsExtendForward()
    {
        GameSystemScene.Define();
        Scenes.Load(GameSystemScene.Name, onTop: true);
        GameLoop.Step();
        var test = Scenes.FindComponents<AttackTest>(withInactive: true).Single();
        Assert.False(test.Enabled);
        // Radius 1 and length 4 reach from z -1 to 5, since the round caps add the radius at both
        // ends. The cylinder has no caps and starts at 0.
        Assert.Equal((new(-1, -1, -1), new(1, 1, 5)), Reach(test.createHitCapsule(1, 4)));
        Assert.Equal((new(-0.5f, -0.5f, 0), new(0.5f, 0.5f, 1)), Reach(test.createHitCylinder()));
    }

    static (Vector3, Vector3) Reach(SceneObject shape)
    {
        var corners = shape.Get<MeshRenderer>()!.Mesh!.Vertices.Select(vertex => vertex.Position).ToArray();
        return (Round(corners.Aggregate(Vector3.Min)), Round(corners.Aggregate(Vector3.Max)));
    }

    static Vector3 Round(Vector3 v) => new(MathF.Round(v.X, 3), MathF.Round(v.Y, 3), MathF.Round(v.Z, 3));
}
