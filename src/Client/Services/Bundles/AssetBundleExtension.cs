using System.Collections;

/// <summary>Reads assets from bundles. A bundle can read only one asset at a time, and cannot be unloaded while it is reading.</summary>
public static class AssetBundleExtension
{
    static readonly List<AssetBundle> loadingAssetList = [];

    public static bool AccessingAnyMainAsset => loadingAssetList.Count > 0;

    public static bool CheckAccessingMainAsset(this AssetBundle bundle) => loadingAssetList.Contains(bundle);

    /// <summary>Main asset of a bundle, which has the same name as the bundle.</summary>
    public static EngineObject? GetMainAsset(this AssetBundle bundle, string assetPath) => bundle.Load(NameOf(assetPath));

    public static T? GetMainAsset<T>(this AssetBundle bundle) where T : EngineObject =>
        bundle.AssetNames.ToArray().Select(bundle.Load).OfType<T>().FirstOrDefault();

    public static IEnumerator GetMainAssetAsync(this AssetBundle bundle, string assetPath, Action<EngineObject?> callback)
    {
        while (bundle.CheckAccessingMainAsset())
            yield return null;
        loadingAssetList.Add(bundle);
        EngineObject? asset = null;
        try
        {
            var read = bundle.LoadBeside(NameOf(assetPath));
            yield return read;
            asset = Result(read, assetPath);
        }
        finally
        {
            loadingAssetList.Remove(bundle);
        }
        callback(asset);
    }

    static EngineObject? Result(BackgroundWork<EngineObject?> read, string assetPath)
    {
        try
        {
            return read.Result;
        }
        catch (InvalidOperationException e)
        {
            Log.Error("bundles", $"'{assetPath}' cannot be read", e);
            return null;
        }
    }

    static string NameOf(string path) => path[(path.LastIndexOf('/') + 1)..];
}
