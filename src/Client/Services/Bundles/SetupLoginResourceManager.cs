using System.Collections;
using static AssetBundleManager;

/// <summary>
/// Loads the resources that every map needs, before the first character enters a map. Less urgent files follow in the background.
/// </summary>
public sealed class SetupLoginResourceManager : SingletonBehaviour<SetupLoginResourceManager>
{
    const int ModelsMark = 10, EffectsMark = 40, SystemMotionsMark = 70, MotionsMark = 100;

    /// <summary>Path of the file that could not be loaded and therefore stopped the loading; empty if there was no such file.</summary>
    public string lastFailedAssetPath { get; private set; } = "";

    public bool isDoneLoadSysMotion { get; private set; }

    /// <summary>Progress in percent of everything that must be loaded before the login.</summary>
    public int progressForLogin { get; private set; }

    public bool isDoneForLogin { get; private set; }
    public bool isDoneForAll { get; private set; }

    /// <summary>Starts to load the resources. If they are already being loaded, loading starts again from the beginning.</summary>
    public TaskHandle SetupResources()
    {
        StopAllTasks();
        return StartTask(SetupResourcesInternal());
    }

    IEnumerator SetupResourcesInternal()
    {
        lastFailedAssetPath = "";
        progressForLogin = 0;
        isDoneLoadSysMotion = false;
        isDoneForLogin = false;
        isDoneForAll = false;
        yield return new Until(() => SceneManager.inst.Exists());
        yield return avatargen.PrepareLODObjectTask();
        progressForLogin = ModelsMark;

        yield return EffectManager.LoadSystemEffectStart(Failed, (total, done) => Progress(ModelsMark, EffectsMark, total, done));
        if (lastFailedAssetPath.Length > 0)
            yield break;

        var sysMotions = GlobalResources.instance.sysMotionData
            .FindAll(row => row.file_path.Length > 0 && row.motion_name.Length > 0)
            .DistinctBy(row => row.file_path).ToList();
        yield return LoadAll(sysMotions, EffectsMark, SystemMotionsMark, (row, done) => MotionManager.instance.GetAnimationClip(clip =>
        {
            if (clip is null)
                Failed(row.file_path);
            done();
        }, row));
        if (lastFailedAssetPath.Length > 0)
            yield break;
        isDoneLoadSysMotion = true;

        var motions = GlobalResources.instance.motionData.FindAll(row => row.filePath.Length > 0 && row.animName.Length > 0)
            .DistinctBy(row => row.filePath).Where(row => !MotionManager.instance.HasCache(row.filePath)).ToLookup(row => row.is_load_first);
        yield return LoadAll([.. motions[true]], SystemMotionsMark, MotionsMark,
            (row, done) => MotionManager.instance.GetAnimationClip(_ => done(), row, LoadPriority.Interrupt));
        progressForLogin = MotionsMark;
        isDoneForLogin = true;

        yield return LoadAll([.. motions[false]], MotionsMark, MotionsMark,
            (row, done) => MotionManager.instance.GetAnimationClip(_ => done(), row, LoadPriority.Normal));
        isDoneForAll = true;
    }

    IEnumerator LoadAll<T>(List<T> rows, int from, int to, Action<T, Action> load)
    {
        var done = 0;
        foreach (var row in rows)
            load(row, () => Progress(from, to, rows.Count, ++done));
        yield return new Until(() => done == rows.Count);
        progressForLogin = to;
    }

    void Progress(int from, int to, int total, int done) => progressForLogin = from + (to - from) * done / Math.Max(1, total);

    void Failed(string path)
    {
        if (path.Length > 0)
            lastFailedAssetPath = path;
    }
}
