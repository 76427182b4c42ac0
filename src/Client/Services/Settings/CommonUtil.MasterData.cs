using System.Collections;
using System.IO.Compression;

// Updates settings and tables while the game is running.
public partial class CommonUtil
{
    const double DownloadTimeout = 30;
    const int DownloadTries = 6;

    /// <summary>
    /// Callbacks that run after new texts and tables have been loaded. Features that cache data from tables must update it then.
    /// </summary>
    public static readonly List<Action> OnMasterDataReloaded = [];

    /// <summary>
    /// Downloads the settings files again and checks whether this version of the game is still accepted. Changed tables are loaded too,
    /// unless notUpdateOnChanged is set; the callback then only reports the change.
    /// </summary>
    public static IEnumerator CheckMorvikSettingTask(Action<bool>? dst = null, bool notUpdateOnChanged = false)
    {
        NetManager.inst.progress_max += 7;
        yield return UpdateMorvikSettingsInfo();
        yield return UpdatePlannerSettingsInfo();
        NetManager.inst.progress_current++;
        if (MorvikSetting.Instance.InvalidateDebugFlagVersionOnPlatform is { Length: > 0 } version && UpdateInfo.Parse(Device.Version) <= UpdateInfo.Parse(version))
            GameSystemBase.DevelopFlag = false;

        yield return Morvik.CommonUtil.CheckEmergencyStop(_ => { });
        NetManager.inst.progress_current++;
        yield return InitGameSystem.VersionCheck();
        NetManager.inst.progress_current++;

        string? marker = null;
        yield return DownloadRevision(revision => marker = revision);
        NetManager.inst.progress_current++;
        var isChanged = marker != GlobalResources.XlsDatDateInfo;
        if (isChanged && !notUpdateOnChanged)
        {
            yield return ReloadMasterData();
            GlobalResources.XlsDatDateInfo = marker;
        }
        NetManager.inst.progress_current += 3;
        dst?.Invoke(isChanged);
    }

    /// <summary>Downloads the revision of the server's current tables.</summary>
    public static IEnumerator DownloadRevision(Action<string> dst) =>
        Download("XlsDatRevisionInfo.txt", request => dst(request.Text.Split('\n')[0].Trim()));

    /// <summary>Downloads new texts and tables and replaces the old ones.</summary>
    public static IEnumerator ReloadMasterData(Action<float>? texts = null, Action<float>? tables = null)
    {
        byte[] file = [];
        yield return Download(StringTable.GetLanguageZipName(), request => file = request.Data, "multilingual.zip");
        yield return Read(archive => GlobalResourceLoader.LoadMultilingualData(archive, texts));
        yield return Download(ServerInfo.currentServerInfo!.datFileName, request => file = request.Data);
        yield return Read(archive => GlobalResourceLoader.LoadSystemData(archive, tables));
        // New tables may name models and sounds that the old list lacks.
        if (AssetBundleManager.isInitialized)
            yield return AssetBundleManager.instance.LoadRevisions();

        CommonApi.UpdateServerMappingTask();
        GameConstants.ClearConstCache();
        yield return GlobalResourceLoader.LoadSysmotions(null, null, useDlFailDialog: false);
        foreach (var renew in OnMasterDataReloaded)
            renew();

        // Reads a file in a separate coroutine, because an error in a damaged file would otherwise end the outer coroutine without any
        // message.
        IEnumerator Read(Func<ZipArchive, IEnumerator> load)
        {
            var reading = NetManager.inst.StartTask(ReadAll());
            yield return reading;
            if (reading.Error is { } error)
                yield return ShowErrorDialogAndQuit(StringTable.SystemUI12, error.Message);

            IEnumerator ReadAll()
            {
                yield return load(new(new MemoryStream(file)));
            }
        }
    }

    // Downloads a file. If this fails, the game quits.
    static IEnumerator Download(string file, Action<HttpRequest> dst, string? fallback = null)
    {
        string? error = null;
        yield return WWWUtil.LoadWWW((string? e, HttpRequest? request) =>
        {
            error = e ?? (request!.Data.Length == 0 ? $"{file} is empty" : null);
            if (error is null)
                dst(request!);
        }, ServerInfo.currentServerInfo!.DataServerDataUrl + file, null, null, DownloadTimeout, DownloadTries);

        if (error is not null && fallback is not null && WwwHasHttpError404(error))
            yield return Download(fallback, dst);
        else if (error is not null)
            yield return ShowErrorDialogAndQuit(StringTable.SystemUI12, error);
    }
}
