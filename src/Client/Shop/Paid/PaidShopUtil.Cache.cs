// What the shop keeps on this device: the draws on sale, and its pictures, for each language. All of it can be fetched again.
public static partial class PaidShopUtil
{
    public static string cacheRootPath => UserFolders.Cache;

    public static string LanguageEndCode => CommonUtilBase.GetSuffixOnLocale(StringTable.languageType);

    public static string gachaInfoDatasCachePath => LineupOf(StringTable.languageType);

    public static string imageCacheRootPath => Path.Combine(cacheRootPath, $"AcShop{LanguageEndCode}", "images");

    /// <summary>Keeps a picture. Without room for it nothing is kept, and it is fetched again.</summary>
    public static void SaveImage(Texture texture, string path)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, Picture.Write(texture));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning("shop", $"The picture '{path}' is not kept: {error.Message}");
            TryDelete(path);
        }
    }

    /// <summary>A picture that was kept; none when it is not there or cannot be read.</summary>
    public static Texture? LoadImage(string path)
    {
        try
        {
            return File.Exists(path) && File.ReadAllBytes(path) is { Length: > 0 } bytes ? UIUtil.ReadPNG(bytes) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            TryDelete(path);
            return null;
        }
    }

    /// <summary>Forgets the draws of the current language. Pictures stay.</summary>
    public static void DeleteCache() => TryDelete(gachaInfoDatasCachePath);

    public static void DeleteCacheAll()
    {
        foreach (var language in Enum.GetValues<LanguageType>())
            TryDelete(LineupOf(language));
    }

    static string LineupOf(LanguageType language) =>
        Path.Combine(cacheRootPath, $"AcShop{CommonUtilBase.GetSuffixOnLocale(language)}", "ShopInfoDatas.xml");

    static void TryDelete(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (DirectoryNotFoundException)
        {
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning("shop", $"'{path}' cannot be deleted: {error.Message}");
        }
    }
}
