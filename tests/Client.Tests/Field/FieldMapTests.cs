public sealed class FieldMapTests : EngineTest
{
    readonly string _before = ProgramFiles.Folder;
    readonly string _folder = Directory.CreateTempSubdirectory("morvik").FullName;

    public FieldMapTests()
    {
        ProgramFiles.Folder = Path.Combine(_folder, "program");
        var file = Path.Combine(_folder, "assets/map/hill.map");
        Directory.CreateDirectory(ProgramFiles.Folder);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var writer = new BinaryWriter(File.Create(file));
        new MapScene(new() { Name = "hill", Heights = new(default, 10, 2, [0, 10, 0, 10]) }).Write(writer);
    }

    public override void Dispose()
    {
        base.Dispose();
        FieldMap.Close();
        AssetBundleManager.instance = null;
        ProgramFiles.Folder = _before;
        Directory.Delete(_folder, true);
    }

    static SceneObject? Load(string path)
    {
        SceneObject? root = null;
        for (var steps = CommonApi.LoadMapScene(found => root = found, path); steps.MoveNext();)
        {
        }
        return root;
    }

    [Theory]
    [InlineData("map/hill", true)]
    [InlineData("map/hill_low", true)]
    [InlineData("map/sea", false)]
    [InlineData("../assets/map/hill", false)]
    public void OnlyMapsOfTheGameAreOpened(string path, bool isThere) => Assert.Equal(isThere, Load(path) != null);

    [Fact]
    public void CharactersWalkUphillAndStopAtTheEdge()
    {
        Load("map/hill");
        var walker = new SceneObject("walker").Add<FieldPlayerController>();
        walker.SetPositionImmediate(new(2, 2, 5), Vector3.Zero);
        walker.DoWalking(Vector3.UnitX);
        for (var frame = 0; frame < 600; frame++)
            GameLoop.Step();
        Assert.InRange(walker.Transform.Position.X, 9.5f, 10);
        Assert.Equal(walker.Transform.Position.X, walker.Transform.Position.Y, 0.001f);
    }
}
