// Cache of the prize draws on sale and of the shop's pictures, separate for each language. Everything in it can be downloaded again.
public static partial class PaidShopUtil
{
    public static string cacheRootPath => UserFolders.Downloads(UserFolders.Cache);

    public static string LanguageEndCode => CommonUtilBase.GetSuffixOnLocale(StringTable.languageType);

    public static string gachaInfoDatasCachePath => LineupOf(StringTable.languageType);

    public static string imageCacheRootPath => Path.Combine(cacheRootPath, $"AcShop{LanguageEndCode}", "images");

    /// <summary>Saves a picture in the cache. If this fails, the picture is downloaded again the next time.</summary>
    public static void SaveImage(Texture texture, string path)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            var bytes = Picture.Write(texture);
            File.WriteAllBytes(path, bytes);
            BundleCache.Count(bytes.Length);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning("shop", $"The picture '{path}' is not kept: {error.Message}");
            TryDelete(path);
        }
    }

    /// <summary>Returns a picture from the cache; null if it is missing or damaged.</summary>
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

    /// <summary>Removes the cached prize draws of the current language. The cached pictures are kept.</summary>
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
