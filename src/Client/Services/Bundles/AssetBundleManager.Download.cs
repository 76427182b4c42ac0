using System.Collections;

// Loads a single bundle, from the cache on the disk or from the server.
public sealed partial class AssetBundleManager
{
    const int bundleDownloadTryMax = 3;
    const double StallTime = 30;
    const double RetryWait = 5;

    readonly List<HttpRequest> requests = [];

    /// <summary>
    /// Loads a bundle without waiting in the queue, in up to three attempts. Damaged files are deleted and downloaded again.
    /// </summary>
    public IEnumerator LoadAssetBundle(Action<string, AssetBundle?> callback, string path)
    {
        var file = path + FileExtension;
        if (baseUrl.Length == 0)
        {
            callback("WWWError", null);
            yield break;
        }
        var url = baseUrl + file;
        var info = GetBundleInfo(file);
        var cached = BackgroundWork.Start(() => Open(path, BundleCache.Read(url, info.ver), info.crc, commonAssetBundle));
        yield return cached;
        var bundle = cached.Result;
        var error = "";
        for (var tries = 1; bundle is null; tries++)
        {
            using var request = HttpRequest.Get(url);
            requests.Add(request);
            var isStalled = false;
            try
            {
                yield return WWWUtil.IsDoneOrTimeoutWWW(request.Send(), StallTime, isTimeout => isStalled = isTimeout, true);
            }
            finally
            {
                requests.Remove(request);
            }
            if (request.Error is null)
            {
                var opened = BackgroundWork.Start(() => Keep(url, info, Open(path, request.Data, info.crc, commonAssetBundle), request.Data));
                yield return opened;
                bundle = opened.Result;
            }
            if (bundle is not null)
                break;
            // The server may have got newer bundles since the list was loaded.
            if (request.Error is null && tries == 1 && path != CommonBundleName)
            {
                yield return LoadRevisions();
                if (GetBundleInfo(file) is var listed && listed != info)
                {
                    info = listed;
                    continue;
                }
            }
            error = isStalled ? "TimeoutWWW" : "WWWError";
            Log.Warning("bundles", $"{url} cannot be had: {request.Error ?? "it is damaged"}");
            if (request.Status == 404 || tries == bundleDownloadTryMax || isEmergencyStop)
                break;
            yield return new RealSeconds(RetryWait);
        }
        callback(bundle is null ? error : "", bundle);
    }

    /// <summary>Opens a downloaded bundle; returns null if its checksum is wrong.</summary>
    internal static AssetBundle? Open(string path, byte[]? bytes, uint sum, AssetBundle? common = null)
    {
        if (bytes is null || sum != 0 && BundleCache.Sum(bytes) != sum)
            return null;
        try
        {
            return AssetBundle.Read(path, bytes, common);
        }
        catch (Exception e) when (e is InvalidDataException or EndOfStreamException)
        {
            return null;
        }
    }

    // Saves a bundle on the disk. If the disk is full, the bundle can still be used, but has to be downloaded again next time.
    static AssetBundle? Keep(string url, AssetBundleInfo info, AssetBundle? bundle, byte[] bytes)
    {
        if (bundle is null)
            BundleCache.Drop(url);
        else if (!BundleCache.Store(url, info.ver, bytes))
            Log.Warning("bundles", $"{url} was not kept: the disk takes no more.");
        return bundle;
    }
}
