/// <summary>
/// Checks the game system object as a whole: its start, its survival across scene loads, the bag
/// and travel menu states, and the meshes used for hit shapes. The constructor loads the system
/// scene on top and runs one frame, so each test begins with a started system. Log lines above Info
/// level are gathered in _problems from before the load, which lets a test demand a start without
/// warnings.
/// </summary>
public class GameSystemTests : WindowTest
{
    readonly List<string> _problems = [];

    public GameSystemTests()
    {
        // Subscribed before the scene loads, so that problems during loading are noted too.
        // Dispose has to remove the handler, as the event would otherwise keep calling this test
        // object.
        Log.Written += Note;
        GameSystemScene.Define();
        Scenes.Load(GameSystemScene.Name, onTop: true);
        GameLoop.Step();
    }

    [Fact]
    public void GameSystemSurvivesSceneChanges()
    {
        Assert.True(GameSystemBase.isInitFinished);
        Scenes.Define("other", () => { });
        // An ordinary load, unlike the one on top in the constructor, so it would remove objects
        // that do not outlive their scene.
        Scenes.Load("other");
        GameLoop.Step();
        Assert.Same(GameSystem.inst.Object, Scenes.Find("GameSystem"));
        Assert.Equal(4, Scenes.Find("GameSystem/AttackTest")!.Children.Count);
    }

    [Fact]
    public void GameSystemCreatesModelsMapManagersAndPlayer()
    {
        GameLoop.Step();
        SceneManager.Reset();
        GameLoop.Step();
        Assert.Empty(_problems);
        Assert.Same(GameSystem.inst.Object, GameSystem.inst.questData.Object.Parent);
        Assert.Same(SceneManager.inst.Object, SceneManager.motionManager.Object.Parent);
        Assert.Same(Scenes.Find("MyPlayer"), PlayerController.inst.Object);
    }

    [Fact]
    public void FullBagIsReportedOnlyWhenStateChanges()
    {
        var told = new List<bool>();
        GameSystem.inst.onBagFullStateChanged.Add(told.Add);
        // Starting from false, the four values contain two changes: the first false and the
        // repeated true are not reported.
        foreach (var state in (bool[])[false, true, true, false])
            GameSystem.inst.isBagFull = state;
        Assert.Equal([true, false], told);

        var server = new FakeServer();
        server.Push(new BagFullIconNotifyResponsePacket());
        GameLoop.Step();
        Assert.True(GameSystem.inst.isBagFull);
    }

    [Fact]
    public void TravelMenuCountsAsActiveOnlyWhileOpen()
    {
        GameSystem.inst.conveniWindow = new SceneObject("menu");
        Assert.True(GameSystem.inst.activeConveniWindow);
        // The property still refers to the destroyed object, so the check has to look at whether
        // the object exists and not just for null.
        GameSystem.inst.conveniWindow.DestroyNow();
        Assert.False(GameSystem.inst.activeConveniWindow);
    }

    public override void Dispose()
    {
        Log.Written -= Note;
        base.Dispose();
    }

    void Note(LogLine line)
    {
        // Ignores warnings about missing sprites, because the content tool has not built any for this test.
        if (line.Level != LogLevel.Info && line.Subject is not ("templates" or "sprites"))
            _problems.Add(line.Text);
    }

    [Theory]
    [InlineData("Sphere", -0.5f, -0.5f, 0.5f, 0.5f)]
    [InlineData("Capsule", -1, -0.5f, 1, 0.5f)]
    [InlineData("Cylinder", -1, -0.5f, 1, 0.5f)]
    [InlineData("Cone", -0.5f, 0, 0.5f, 1)]
    public void HitShapeMeshesFaceOutwardAndHaveExpectedSize(string name, float lowest, float hindmost, float highest, float foremost)
    {
        // Reads the static property by name, so the names in the test data must match those of
        // HitShapes.
        var mesh = (Mesh)typeof(HitShapes).GetProperty(name)!.GetValue(null)!;
        Vector3 At(int i) => mesh.Vertices[mesh.Indices[i]].Position;
        // Three indices form a triangle. The cross product of two of its edges must point to the
        // same side as the normal of its first corner, which fails if the corners are listed in
        // the opposite order. Triangles with almost no area, whose cross product has no usable
        // direction, are passed over.
        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            var face = Vector3.Cross(At(i + 1) - At(i), At(i + 2) - At(i));
            if (face.LengthSquared() > 1e-10f)
                Assert.True(Vector3.Dot(face, mesh.Vertices[mesh.Indices[i]].Normal) > 0, $"Triangle {i / 3} looks inwards.");
        }
        // Both arrays hold lowest Y, lowest Z, highest Y and highest Z. A capsule thus reaches
        // from -1 to 1 in height and from -0.5 to 0.5 in depth.
        float[] expected = [lowest, hindmost, highest, foremost];
        float[] reached =
        [
            mesh.Vertices.Min(v => v.Position.Y), mesh.Vertices.Min(v => v.Position.Z),
            mesh.Vertices.Max(v => v.Position.Y), mesh.Vertices.Max(v => v.Position.Z),
        ];
        for (var i = 0; i < 4; i++)
            Assert.Equal(expected[i], reached[i], 0.001f);
    }
}
