using System.Collections;

public static partial class GlobalResourceLoader
{
    /// <summary>Path of an animation that could not be downloaded; null if there was none. Characters can do without it.</summary>
    public static string? pathDownloadFailure { get; private set; }

    /// <summary>Loads the animations that all characters share, each file only once. If no types are given, loads all of them.</summary>
    /// <param name="useDlFailDialog">Whether to ask the player before a failed download is tried again.</param>
    public static IEnumerator LoadSysmotions(string[]? motionTypes, Action<float>? dst, bool useDlFailDialog)
    {
        var missing = GlobalResources.instance.sysMotionData
            .FindAll(row => row.file_path.Length > 0 && row.motion_name.Length > 0 && (motionTypes is not { Length: > 0 } || motionTypes.Contains(row.motion_type)))
            .DistinctBy(row => row.file_path).Where(row => !MotionManager.instance.HasCache(row.file_path)).ToList();
        yield return Fetch();
        if (missing.Count > 0 && useDlFailDialog)
        {
            yield return InitGameSystem.OfficialSiteDialogTask(StringTable.SystemUI12, "50", useRetry: true);
            yield return Fetch();
        }
        pathDownloadFailure = missing.FirstOrDefault()?.file_path;
        missing.ForEach(row => Log.Warning("tables", $"The motion {row.motion_name} of {row.file_path} cannot be had."));
        dst?.Invoke(1);

        IEnumerator Fetch()
        {
            var wanted = missing;
            var returned = 0;
            missing = [];
            foreach (var row in wanted)
                MotionManager.instance.GetAnimationClip(clip =>
                {
                    dst?.Invoke((float)++returned / wanted.Count);
                    if (clip is null)
                        missing.Add(row);
                }, row);
            yield return new Until(() => returned == wanted.Count);
        }
    }
}
