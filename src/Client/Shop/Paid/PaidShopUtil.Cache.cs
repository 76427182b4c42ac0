// Cache of the draws on sale and the shop's pictures, for each language. Everything in it can be downloaded again.
public static partial class PaidShopUtil
{
    public static string cacheRootPath => UserFolders.Cache;

    public static string LanguageEndCode => CommonUtilBase.GetSuffixOnLocale(StringTable.languageType);

    public static string gachaInfoDatasCachePath => LineupOf(StringTable.languageType);

    public static string imageCacheRootPath => Path.Combine(cacheRootPath, $"AcShop{LanguageEndCode}", "images");

    /// <summary>Saves a picture. If that fails, it is downloaded again the next time.</summary>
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

    /// <summary>Loads a picture from the cache; null if it is missing or damaged.</summary>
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

    /// <summary>Removes the cached draws of the current language, but not the pictures.</summary>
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
