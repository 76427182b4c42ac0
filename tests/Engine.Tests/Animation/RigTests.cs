using Engine.Tests.Drawing;

namespace Engine.Tests.Animation;

public class RigTests : EngineTest
{
    [Fact]
    public void MeshesOfOneModelShareTheSameBones()
    {
        var device = new SeenDevice();
        Graphics.Start(device);
        new SceneObject("camera") { Transform = { LocalPosition = new(0, 1, -8) } }.Add<Camera>();
        var skeleton = new Skeleton(new("Hips", -1, new(0, 1, 0)), new("Arm", 0, new(0.5f, 1, 0)));
        var corner = new MeshVertex(new(1.5f, 1, 0), Vector3.UnitY, uint.MaxValue);
        corner.Bind([1], [1]);
        Mesh Part(string name) => new(name, [corner, corner, corner], [0, 1, 2]) { Skeleton = skeleton };
        var model = new Model("body") { Skeleton = skeleton, Meshes = [Part("body"), Part("hair")] }.Create(new("Character"));
        model.Transform.LocalPosition = new(0, 0, 3);
        model.FindDeep("Arm")!.Transform.LocalAngles = new(0, 0, 90);
        GameLoop.Step();

        Assert.Equal(2, device.Batches.Count);
        var bones = device.Batches.Select(b => (int)device.Data[b.FirstRecord + 2].X).Distinct();
        var arm = Assert.Single(bones) + 3;
        var at = new Vector4(corner.Position, 1);
        var moved = new Vector3(Vector4.Dot(device.Data[arm], at), Vector4.Dot(device.Data[arm + 1], at), Vector4.Dot(device.Data[arm + 2], at));
        Assert.True(Vector3.Distance(new(0.5f, 2, 3), moved) < 0.001f, moved.ToString());
        Assert.NotNull(model.FindDeep("Hips")!.Get<MeshRenderer>());
    }
}
