using System.IO.Compression;
using System.Text;

/// <summary>Base class for tests with a download server for asset bundles. All bundles contain a model with the same name.</summary>
public abstract class BundlesTest : ServicesTest
{
    readonly List<string> _list = ["header"];

    protected BundlesTest()
    {
        AssetBundleManager.instance = null;
        Put("commonassetbundle");
    }

    protected static AssetBundleManager Manager => AssetBundleManager.instance;

    protected string Address => $"http://{Server.Host}/r/";

    public override void Dispose()
    {
        base.Dispose();
        AssetBundleManager.instance = null;
        GC.SuppressFinalize(this);
    }

    /// <summary>Simulates a restart of the game: everything is reset except the files on the disk.</summary>
    protected static void Restart()
    {
        Manager.Object.DestroyNow();
        AssetBundleManager.instance = null;
    }

    protected static byte[] Bundle(string path)
    {
        var name = path[(path.LastIndexOf('/') + 1)..];
        using var model = new MemoryStream();
        using (var writer = new BinaryWriter(model))
            new Model(name).Write(writer);
        return AssetBundle.Write((name + ".model", model.ToArray()));
    }

    protected void Put(string path, uint version = 1) => Put(path, Bundle(path), version);

    protected void Put(string path, byte[] bundle, uint version = 1)
    {
        Server.Page($"/r/{path}.kiln3d", _ => (200, bundle));
        _list.RemoveAll(line => line.StartsWith(path + ".", StringComparison.Ordinal));
        _list.Add($"{path}.kiln3d,{version},0,{BundleCache.Sum(bundle)}");
    }

    protected void Begin() => Begin(string.Join('\n', _list));

    protected void Begin(string revisions)
    {
        using var archive = new MemoryStream();
        using (var zip = new ZipArchive(archive, ZipArchiveMode.Create, leaveOpen: true))
        using (var entry = zip.CreateEntry("RevisionInfo.csv").Open())
            entry.Write(Encoding.UTF8.GetBytes(revisions));
        Server.Page("/r/RevisionInfo.zip", _ => (200, archive.ToArray()));
        Run(Wait(Manager.Initialize(Address)));
        Server.Requests.Clear();
    }

    protected (string? Error, EngineObject? Asset) Load(string path)
    {
        (string?, EngineObject?) answer = default;
        Run(Wait(Manager.LoadAssetBundleObject((error, asset) => answer = (error, asset), path)));
        return answer;
    }

    protected static System.Collections.IEnumerator Wait(IWait wait)
    {
        yield return wait;
    }
}
