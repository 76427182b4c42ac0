using System.Collections;
using static StringTable.TableData;

/// <summary>
/// Downloads the 3D maps and the monsters of the whole game in advance, if the player agrees. This object destroys itself when the download
/// has finished.
/// </summary>
public sealed class ResourceDownload : Component
{
    const int CheckTimeMaxPerFrameMs = 10;
    const int NeedFreeSpaceMb = 30;

    public enum State { PathCheck, Download, Success }

    ResourceDownloadWindow? window;

    static AssetBundleManager Bundles => AssetBundleManager.instance;

    public static ResourceDownload Create() => new SceneObject(nameof(ResourceDownload)).Add<ResourceDownload>();

    public void Cancel() => Object.Destroy();

    protected override void OnCreate() => StartTask(Execute());

    protected override void OnDestroy()
    {
        if (window.Exists())
            window.Object.Destroy();
    }

    IEnumerator Execute()
    {
        var isWanted = false;
        yield return YesNoDialog.Create(isYes => isWanted = isYes, Text(DataDownloadUI1), Text(DataDownloadUI2));
        if (isWanted)
        {
            window = ResourceDownloadWindow.Create(Cancel);
            var paths = new List<string>();
            yield return FindMissing(paths);
            var isComplete = false;
            yield return DownloadAll(paths, complete => isComplete = complete);
            window.Object.Destroy();
            yield return isComplete
                ? OkDialog.Create(null, Text(DataDownloadUI5), Text(DataDownloadUI6))
                : OkDialog.Create(null, Text(DataDownloadUI7), Text(DataDownloadUI8));
        }
        Object.Destroy();
    }

    IEnumerator FindMissing(List<string> paths)
    {
        var graphics = SceneManager.inst.graphicConfig;
        var tables = GlobalResources.instance;
        string[] wanted =
        [
            .. tables.fieldData.FindAll(_ => true).Select(field => field.landscape + graphics.LowMapSuffix),
            .. tables.monsterData.FindAll(_ => true)
                .Select(monster => $"{GameConstants.RESOURCE_PATH_MOB}{monster.msh_name}/{monster.msh_name}{graphics.LowMonsterSuffix}"),
        ];
        window!.UpdateState(State.PathCheck);
        var watch = Stopwatch.StartNew();
        foreach (var (i, path) in wanted.Select(Bundles.Existing).Distinct().Index())
        {
            if (Bundles.ContainsKeyVersionTable(path + AssetBundleManager.FileExtension) && !Bundles.CheckExistAtLocal(path))
                paths.Add(path);
            window.UpdateProgress((i + 1f) / wanted.Length);
            if (watch.ElapsedMilliseconds <= CheckTimeMaxPerFrameMs)
                continue;
            yield return null;
            watch.Restart();
        }
    }

    IEnumerator DownloadAll(List<string> paths, Action<bool> done)
    {
        window!.UpdateState(State.Download);
        var failures = 0;
        foreach (var (i, path) in paths.Index())
        {
            if (PluginUtil.AvailableStorageMB < NeedFreeSpaceMb)
            {
                done(false);
                yield break;
            }
            yield return Bundles.LoadAssetBundle((_, bundle) => failures += bundle is null ? 1 : 0, path, AssetBundleManager.LoadPriority.Normal,
                AssetBundleManager.CacheLifeTime.Transient);
            Bundles.RemoveMemoryCache(path, unloadAllLoadedObjects: false);
            window.UpdateProgress((i + 1f) / paths.Count);
        }
        window.UpdateState(State.Success);
        done(failures == 0);
    }

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);
}
