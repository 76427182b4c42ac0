using System.Collections;
using System.IO.Compression;

// List of all bundles with their versions. It is downloaded before any bundle.
public sealed partial class AssetBundleManager
{
    const string revisionFileName = "RevisionInfo.csv";
    const string CommonBundleName = "commonassetbundle";

    /// <summary>
    /// Greatest accepted size of the list in bytes, enough for 200,000 bundles. Without this limit, a small archive could unpack to more than fits
    /// into memory.
    /// </summary>
    const int LargestList = 16 << 20;

    Dictionary<string, AssetBundleInfo> versionTable = [];

    /// <summary>Bundle with assets that many other bundles use.</summary>
    public AssetBundle? commonAssetBundle { get; private set; }

    /// <summary>Downloads the list of bundles and the common bundle. If this fails, the player can try again or close the game.</summary>
    public TaskHandle Initialize(string baseUrl) => StartTask(InitializeInternal(baseUrl));

    public bool ContainsKeyVersionTable(string file) => versionTable.ContainsKey(file);

    /// <summary>
    /// Version and checksum of a file; zeros if the file is not in the list. If a setting says that versions are ignored, the file is
    /// downloaded again only when its checksum changes.
    /// </summary>
    public AssetBundleInfo GetBundleInfo(string file)
    {
        var info = versionTable.GetValueOrDefault(file);
        return GlobalResources.instance.constData.ignoreAssetBundleVersion ? info with { ver = 0 } : info;
    }

    /// <summary>Whether a bundle can be loaded without a download.</summary>
    public bool CheckExistAtLocal(string path) =>
        CheckExistInMemoryCache(path) || ContainsKeyVersionTable(path + FileExtension) && BundleCache.Has(baseUrl + path + FileExtension, GetBundleInfo(path + FileExtension).ver);

    IEnumerator InitializeInternal(string baseUrl)
    {
        isInitialized = false;
        this.baseUrl = baseUrl;
        yield return BackgroundWork.Start(() =>
        {
            BundleCache.Trim();
            return true;
        });
        while (true)
        {
            yield return LoadRevisions();
            if (commonAssetBundle.Exists())
                break;
            yield return InitGameSystem.OfficialSiteDialogTask(StringTable.SystemUI12, "43", useRetry: true);
        }
        isInitialized = true;
    }

    /// <summary>Downloads the list and the common bundle again. If this fails, the old ones stay in use.</summary>
    public IEnumerator LoadRevisions()
    {
        byte[]? archive = null;
        yield return Services.httpService.SendGetRequest(answer => archive = answer is { Error: null } ? answer.Data : null,
            $"{baseUrl.TrimEnd('/')}/{Path.ChangeExtension(revisionFileName, "zip")}");
        if (archive is not null && ReadRevisions(archive))
            yield return LoadAssetBundle((_, bundle) => commonAssetBundle = bundle ?? commonAssetBundle, CommonBundleName);
    }

    bool ReadRevisions(byte[] archive)
    {
        try
        {
            using var zip = new ZipArchive(new MemoryStream(archive));
            var list = zip.GetEntry(revisionFileName) ?? throw new InvalidDataException($"It has no {revisionFileName}.");
            if (list.Length > LargestList)
                throw new InvalidDataException($"{revisionFileName} claims to have {list.Length} bytes.");
            using var reader = new StreamReader(list.Open());
            ReadRevisions(reader);
            return true;
        }
        catch (InvalidDataException e)
        {
            Log.Error("bundles", "The list of bundles cannot be read", e);
            return false;
        }
    }

    /// <summary>Reads the list: a header, then lines with path, version, an unused field and checksum. An empty line ends it.</summary>
    internal void ReadRevisions(TextReader reader)
    {
        var versions = new Dictionary<string, AssetBundleInfo>();
        reader.ReadLine();
        while (reader.ReadLine() is { Length: > 0 } line)
        {
            var fields = line.Split(',');
            if (fields[0].Length == 0)
                continue;
            if (fields.Length < 2)
                throw new InvalidDataException($"'{line}' names no version.");
            if (uint.TryParse(fields[1], out var version))
                versions[fields[0]] = new(version, fields.Length > 3 && uint.TryParse(fields[3], out var sum) ? sum : 0);
        }
        versionTable = versions;
    }
}
