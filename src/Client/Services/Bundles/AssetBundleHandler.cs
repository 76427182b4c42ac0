/// <summary>A loaded bundle that is not managed by the cache. Its owner has to unload it.</summary>
public sealed class AssetBundleHandler(AssetBundle? assetBundle, string address)
{
    public AssetBundle? assetBundle { get; private set; } = assetBundle;
    public string address { get; } = Path.ChangeExtension(address, null);

    public IReadOnlyCollection<string> GetAllAssetNames() => assetBundle?.AssetNames ?? [];

    public bool Contains(string name) => assetBundle?.Contains(name) ?? false;

    public T? LoadAsset<T>(string name) where T : EngineObject => assetBundle?.Load(name) as T;

    public void Unload()
    {
        assetBundle?.Unload();
        assetBundle = null;
    }
}
