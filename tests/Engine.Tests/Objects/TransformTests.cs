namespace Engine.Tests.Objects;

public class TransformTests : EngineTest
{
    [Theory]
    [InlineData(0, 0, 0, 0, 1)]
    [InlineData(0, 90, 1, 0, 0)]
    [InlineData(90, 0, 0, -1, 0)]
    [InlineData(30, 270, -0.866f, -0.5f, 0)]
    public void ForwardDirectionMatchesAngles(float pitch, float yaw, float x, float y, float z)
    {
        var thing = new SceneObject("thing") { Transform = { LocalAngles = new(pitch, yaw, 0) } };
        Assert.True(Vector3.Distance(new(x, y, z), thing.Transform.Forward) < 0.001f, thing.Transform.Forward.ToString());
    }

    [Theory]
    [InlineData(10, 20, 30)]
    [InlineData(350, 180, 5)]
    [InlineData(0, 359, 300)]
    public void AnglesSurviveConversionToRotation(float pitch, float yaw, float roll)
    {
        var angles = Angles.ToDegrees(Angles.ToRotation(new(pitch, yaw, roll)));
        Assert.True(Vector3.Distance(new(pitch, yaw, roll), angles) < 0.01f, angles.ToString());
    }

    [Fact]
    public void ChangingParentKeepsWorldPosition()
    {
        var parent = new SceneObject("parent") { Transform = { LocalPosition = new(5, 0, 0), LocalAngles = new(0, 90, 0), LocalScale = new(2) } };
        var child = new SceneObject("child") { Transform = { LocalPosition = new(1, 2, 3) } };
        child.SetParent(parent);
        Assert.True(Vector3.Distance(new(1, 2, 3), child.Transform.Position) < 0.001f);
        Assert.True(Vector3.Distance(new(0.5f), child.Transform.LocalScale) < 0.001f);
        parent.Transform.LocalPosition = new(6, 0, 0);
        Assert.True(Vector3.Distance(new(2, 2, 3), child.Transform.Position) < 0.001f);
    }

    [Fact]
    public void RotationBetweenTwoDirectionsIsCorrect()
    {
        var turned = Angles.Between(Vector3.UnitZ, Vector3.UnitY) * Angles.ToRotation(new(-180, 0, 0)) * Angles.ToRotation(new(0, 180, 0));
        Assert.True(Vector3.Distance(new(0, 1, 0), Vector3.Transform(Vector3.UnitZ, turned)) < 0.001f);
    }
}
