/*
 * Checks BundlesStep, which packs the files of baked/assets into bundles under baked/win1 and
 * lists their versions in a zipped table. The tests put assets there directly, without the steps
 * that would bake them, and Build returns the table as a dictionary from bundle name to version.
 * Most checks compare two builds with changes between them, or read a bundle back to see which
 * meshes and objects it holds.
 */
using System.IO.Compression;
using ContentTool.Build;
using ContentTool.Bundles;

namespace ContentTool.Tests.Bundles;

public sealed class BundlesStepTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("bundles").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    string Baked(string name) => Path.Combine(_folder, "baked", name);

    /// <summary>
    /// Writes the text to two places: the file under sounds is a source, whose change makes the
    /// step run, and the one under baked/assets is what gets packed.
    /// </summary>
    void Write(string name, string text)
    {
        foreach (var path in (string[])[Path.Combine(_folder, "sounds", name), Baked("assets/" + name)])
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, text);
        }
    }

    Dictionary<string, string> Build()
    {
        Assert.True(new ContentBuild(_folder, Path.Combine(_folder, "baked"), TextWriter.Null).Run([new BundlesStep()]));
        using var zip = ZipFile.OpenRead(Baked("win1/RevisionInfo.zip"));
        using var reader = new StreamReader(zip.GetEntry("RevisionInfo.csv")!.Open());
        // Skips the heading, then takes the first column as name and the second as version. A
        // bundle listed twice would throw in ToDictionary.
        return reader.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(1).ToDictionary(line => line.Split(',')[0], line => line.Split(',')[1]);
    }

    [Fact]
    public void OnlyChangedBundlesGetNewVersion()
    {
        Write("bgm/meadow.ogg", "la");
        Write("bgm/town.ogg", "lu");
        var before = Build();
        // The common bundle is listed even if there are no maps that could share anything.
        Assert.Equal(["bgm/meadow.kiln3d", "bgm/town.kiln3d", "commonassetbundle.kiln3d"], before.Keys.Order());

        Write("bgm/meadow.ogg", "la la");
        // Only the baked file is deleted. The step still runs, because the other two sounds have
        // changed sources, and it must then remove the old bundle of the town.
        File.Delete(Baked("assets/bgm/town.ogg"));
        Write("bgm/sea.ogg", "sh");
        var after = Build();
        Assert.NotEqual(before["bgm/meadow.kiln3d"], after["bgm/meadow.kiln3d"]);
        Assert.Equal(before["commonassetbundle.kiln3d"], after["commonassetbundle.kiln3d"]);
        Assert.False(File.Exists(Baked("win1/bgm/town.kiln3d")));
        Assert.True(AssetBundle.Read("sea", File.ReadAllBytes(Baked("win1/bgm/sea.kiln3d"))).Contains("sea"));
    }

    [Fact]
    public void MeshSharedByMapsIsStoredOnce()
    {
        var tower = Noisy("tower", 1);
        WriteMap("mill", tower, Noisy("mill", 2));
        WriteMap("quay", tower, Noisy("quay", 3));
        var before = Build();
        var common = AssetBundle.Read("common", File.ReadAllBytes(Baked("win1/commonassetbundle.kiln3d")));
        Assert.Equal(["tower", "mill"], MeshesOf("mill"));
        Assert.Equal(["tower", "quay"], MeshesOf("quay"));
        // The bundle of the quay refers to the tower in the common bundle, so it cannot be read
        // without that one.
        Assert.Throws<InvalidDataException>(() => AssetBundle.Read("quay", File.ReadAllBytes(Baked("win1/map/quay.kiln3d"))));
        // The map has two meshes of equal size. Without the tower about half of the file remains,
        // so three quarters is a limit that a bundle with both meshes would exceed.
        var whole = new FileInfo(Baked("assets/map/quay.map")).Length;
        Assert.InRange(new FileInfo(Baked("win1/map/quay.kiln3d")).Length, 0, whole * 3 / 4);

        // If one of two maps changes a shared mesh, the mesh is removed from the common bundle. The other map's own bundle then contains
        // the mesh again.
        WriteMap("mill", Noisy("mill", 2));
        var after = Build();
        Assert.NotEqual(before["map/quay.kiln3d"], after["map/quay.kiln3d"]);
        // MeshesOf uses this variable, so it must be set to the new common bundle before the next
        // call.
        common = AssetBundle.Read("common", File.ReadAllBytes(Baked("win1/commonassetbundle.kiln3d")));
        Assert.Equal(["tower", "quay"], MeshesOf("quay"));

        IEnumerable<string> MeshesOf(string name) =>
            ((MapScene)AssetBundle.Read(name, File.ReadAllBytes(Baked($"win1/map/{name}.kiln3d")), common).Load(name)!).Meshes.Select(mesh => mesh.Name);
    }

    [Fact]
    public void TitleScreenMapOmitsObjectsAndDetailThatCameraCannotSee()
    {
        // Two levels of one triangle each: the first from distance 0, the second from distance 30.
        var post = new Mesh("post", new MeshVertex[6], [0, 1, 2, 3, 4, 5], new MeshLevel(0, 3, 0), new MeshLevel(3, 3, 30));
        // A point 50 units in front of the title camera, found by turning the Z axis to the
        // camera's yaw. The next line mirrors it through the camera to get a point just as far
        // behind.
        var ahead = TitleSky.CameraPlace + Vector3.Transform(Vector3.UnitZ, Angles.Yaw(TitleSky.CameraAngles.Y)) * 50;
        var behind = TitleSky.CameraPlace * 2 - ahead;
        // Creates the source file and the folders. The empty baked file is then overwritten with a
        // real map.
        Write($"{TitleControl.MapPath}.map", "");
        // The block closes the file before Build reads it.
        using (var writer = new BinaryWriter(File.Create(Baked($"assets/{TitleControl.MapPath}.map"))))
        {
            new MapScene(new() { Name = "town", Heights = new(default, 10, 2, [0, 10, 0, 10]) })
            {
                Meshes = [Noisy("gate", 1), post],
                Things = [new(0, "Solid", behind, 0, 1, 0, true), new(1, "Solid", ahead, 0, 1, 0, true)],
            }.Write(writer);
        }
        Build();
        var name = Path.GetFileName(TitleControl.MapPath);
        var map = (MapScene)AssetBundle.Read(name, File.ReadAllBytes(Baked($"win1/{TitleControl.MapPath}.kiln3d"))).Load(name)!;
        Assert.Equal(ahead, Assert.Single(map.Things).Position);
        // The object is 50 units away, so only the level for 30 and more is needed. Its indices
        // move to the front: first index 3 becomes 0. The gate is gone together with the object
        // behind the camera.
        Assert.Equal([new(0, 3, 30)], Assert.Single(map.Meshes).Levels.ToArray());
    }

    void WriteMap(string name, params Mesh[] meshes)
    {
        // Writes the map's source file as well, because the build step for bundles runs again only if that file has changed.
        Write($"map/{name}.map", string.Join(' ', meshes.Select(mesh => mesh.Name)));
        // Replaces the text that Write has put here with the real map. The text remains only in
        // the source, where it changes with the names of the meshes.
        using var writer = new BinaryWriter(File.Create(Baked($"assets/map/{name}.map")));
        new MapScene(new() { Name = name, Heights = new(default, 10, 2, [0, 10, 0, 10]) }) { Meshes = meshes }.Write(writer);
    }

    /// <summary>
    /// Creates a mesh of random corners, which hardly get smaller by compression, so file sizes
    /// show whether a mesh is stored. The same seed gives the same corners, so a mesh created again
    /// counts as unchanged.
    /// </summary>
    static Mesh Noisy(string name, int seed)
    {
        var chance = new Random(seed);
        var corners = new MeshVertex[1000];
        foreach (ref var corner in corners.AsSpan())
            corner = new(new(chance.NextSingle(), chance.NextSingle(), chance.NextSingle()), Vector3.UnitY, (uint)chance.Next());
        return new(name, corners, [0, 1, 2]);
    }
}
