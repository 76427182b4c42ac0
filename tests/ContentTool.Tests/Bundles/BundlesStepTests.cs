using System.IO.Compression;
using ContentTool.Build;
using ContentTool.Bundles;

namespace ContentTool.Tests.Bundles;

public sealed class BundlesStepTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("bundles").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    string Baked(string name) => Path.Combine(_folder, "baked", name);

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
        return reader.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(1).ToDictionary(line => line.Split(',')[0], line => line.Split(',')[1]);
    }

    [Fact]
    public void OnlyWhatChangedGetsAnotherVersion()
    {
        Write("bgm/meadow.ogg", "la");
        Write("bgm/town.ogg", "lu");
        var before = Build();
        Assert.Equal(["bgm/meadow.kiln3d", "bgm/town.kiln3d", "commonassetbundle.kiln3d"], before.Keys.Order());

        Write("bgm/meadow.ogg", "la la");
        File.Delete(Baked("assets/bgm/town.ogg"));
        Write("bgm/sea.ogg", "sh");
        var after = Build();
        Assert.NotEqual(before["bgm/meadow.kiln3d"], after["bgm/meadow.kiln3d"]);
        Assert.Equal(before["commonassetbundle.kiln3d"], after["commonassetbundle.kiln3d"]);
        Assert.False(File.Exists(Baked("win1/bgm/town.kiln3d")));
        Assert.True(AssetBundle.Read("sea", File.ReadAllBytes(Baked("win1/bgm/sea.kiln3d"))).Contains("sea"));
    }
}
