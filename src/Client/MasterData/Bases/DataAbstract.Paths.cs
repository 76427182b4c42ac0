public abstract partial class DataAbstract
{
    public const string prefabsPrefix = "/Prefabs";
    public const string prefabPrefix = "/Prefab";

    const string AvatarMotionPrefix = "motion/avatar/m@";

    public static string OptimizeBundlePath(string path)
    {
        if (path.Length <= prefabPrefix.Length)
            return path;
        var shorter = path.Replace(prefabsPrefix, "");
        return shorter.Length < path.Length ? shorter : path.Replace(prefabPrefix, "");
    }

    public static (string? bundle, string? asset) GetMotionAssetBundlePath(string? assetPhrase)
    {
        if (string.IsNullOrEmpty(assetPhrase))
            return (null, null);
        if (!assetPhrase.StartsWith(AvatarMotionPrefix, StringComparison.Ordinal))
            return ("", assetPhrase);

        var asset = assetPhrase.Split('@')[1];
        var prefix = asset.Split('_')[0];
        return ($"motion/{(prefix is "f" or "m" ? "cm" : prefix)}_prefab", asset);
    }
}
