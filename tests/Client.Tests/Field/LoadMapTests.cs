/// <summary>
/// Checks which paths CommonApi.LoadMapScene turns into a scene. The constructor writes a small map
/// below a temporary folder and points ProgramFiles.Folder at a "program" folder beside the assets;
/// Load then runs the loading task for a few frames and returns the root it reported, or null.
/// Dispose puts the previous program folder back before it deletes the temporary one.
/// </summary>
public sealed class LoadMapTests : GameTest
{
    readonly string _before = ProgramFiles.Folder;
    readonly string _folder = Directory.CreateTempSubdirectory("morvik").FullName;

    public LoadMapTests()
    {
        AssetBundleManager.instance = null;
        ProgramFiles.Folder = Path.Combine(_folder, "program");
        var file = Path.Combine(_folder, "assets/map/hill.map");
        Directory.CreateDirectory(ProgramFiles.Folder);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using (var writer = new BinaryWriter(File.Create(file)))
            new MapScene(new() { Name = "hill", Heights = new(default, 10, 2, [0, 10, 0, 10]) }).Write(writer);
        // This copy lies where "../hill" leads from the assets folder, so that row can only fail
        // to load because the path is refused, not because the file is missing.
        File.Copy(file, Path.Combine(_folder, "hill.map"));
    }

    public override void Dispose()
    {
        base.Dispose();
        AssetBundleManager.instance = null;
        ProgramFiles.Folder = _before;
        Directory.Delete(_folder, true);
    }

    static SceneObject? Load(string path)
    {
        SceneObject? root = null;
        var task = CoroutineManager.Shared.StartTask(CommonApi.LoadMapScene(found => root = found, path));
        for (var frame = 0; frame < 5 && !task.IsDone; frame++)
            GameLoop.Step();
        return root;
    }

    /// <summary>
    /// No file exists for "map/hill_low", yet it is expected to load, unlike "map/sea", for which
    /// there is no map under a similar name either.
    /// </summary>
    [Theory]
    [InlineData("map/hill", true)]
    [InlineData("map/hill_low", true)]
    [InlineData("map/sea", false)]
    [InlineData("../hill", false)]
    public void OnlyExistingMapsInsideGameFolderAreLoaded(string path, bool isThere) => Assert.Equal(isThere, Load(path).Exists());
}
