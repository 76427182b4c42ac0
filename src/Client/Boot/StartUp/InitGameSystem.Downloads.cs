using System.Collections;
using System.IO.Compression;

// Downloads the list of bundles, the texts and the tables, without which the game cannot be played.
public sealed partial class InitGameSystem
{
    const double DownloadTimeout = 30;
    const int DownloadTries = 6;
    const int LeastStorageMB = 30;

    TaskHandle? atlases;
    string? err_text;

    IEnumerator LoadBundleList()
    {
        // Warns the player if there is little free disk space. The game can still be played, but downloads are not kept.
        if (PluginUtil.AvailableStorageMB < LeastStorageMB)
            yield return CommonApiBase.MessageBoxTask(StringTable.SystemUI11);
        Window?.SetSubProgressView(true);
        yield return AssetBundleManager.instance.Initialize(ServerInfo.currentServerInfo!.ResourceServerUrl);
        if (GameLogoScene.Instance is { } logo)
            StartTask(logo.LoadingImageLoadTask());
        if (Scenes.FindComponent<AtlasResourcesLoader>() is { } loader)
            atlases = loader.StartTask(loader.LoadSpriteAtlasTask(error => err_text = error));
    }

    IEnumerator LoadMasterData()
    {
        yield return Load("31", "XlsDatRevisionInfo.txt", ReadRevision);
        yield return Load("32", StringTable.GetLanguageZipName(), file => GlobalResourceLoader.LoadMultilingualData(Open(file), TextsLoaded), "multilingual.zip");
        yield return Load("33", ServerInfo.currentServerInfo!.datFileName, file => GlobalResourceLoader.LoadSystemData(Open(file), TablesLoaded), attempts: 3);
        CommonApi.UpdateServerMappingTask();
        GameConstants.ClearConstCache();
        Window?.SetSubProgressView(false);
    }

    static ZipArchive Open(byte[] file) => new(new MemoryStream(file));

    static IEnumerator ReadRevision(byte[] file)
    {
        using var reader = new StreamReader(new MemoryStream(file));
        GlobalResources.XlsDatDateInfo = reader.ReadLine()?.Trim() is { Length: > 0 } revision
            ? revision
            : throw new InvalidDataException("The revision of the tables is empty.");
        yield break;
    }

    // Downloads a file and reads it. A file that cannot be read is downloaded again, like a file that did not arrive.
    IEnumerator Load(string code, string file, Func<byte[], IEnumerator> read, string? fallback = null, int attempts = 1)
    {
        for (var failures = 1; ; failures++)
        {
            var error = (string?)null;
            var bytes = (byte[]?)null;
            yield return Download(file);
            if (fallback is not null && CommonUtilBase.WwwHasHttpError404(error ?? ""))
                yield return Download(fallback);
            if (bytes is not null)
            {
                // Reads the file in a separate coroutine, because an exception would end this one.
                var reading = StartTask(ReadAll(bytes));
                yield return reading;
                if (reading.Error is null)
                    yield break;
            }
            if (failures % attempts == 0)
                yield return OfficialSiteDialogTask(StringTable.SystemUI12, code, useRetry: true);

            IEnumerator Download(string name) => WWWUtil.LoadWWW((string? e, byte[]? received) => (error, bytes) = (e, received),
                ServerInfo.currentServerInfo!.DataServerDataUrl + name, null, null, DownloadTimeout, DownloadTries);
        }

        IEnumerator ReadAll(byte[] received)
        {
            yield return read(received);
        }
    }
}
