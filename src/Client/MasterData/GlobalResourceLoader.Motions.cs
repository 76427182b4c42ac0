using System.Collections;

public static partial class GlobalResourceLoader
{
    /// <summary>The last motion that could not be had, if there was one.</summary>
    public static string? pathDownloadFailure { get; private set; }

    /// <summary>Fetches the motions that all characters share, one file once; without types, all of them.</summary>
    public static IEnumerator LoadSysmotions(string[]? motionTypes, Action<float>? dst, bool useDlFailDialog)
    {
        pathDownloadFailure = null;
        var rows = GlobalResources.instance.sysMotionData
            .FindAll(row => row.file_path.Length > 0 && row.motion_name.Length > 0 && (motionTypes is not { Length: > 0 } || motionTypes.Contains(row.motion_type)))
            .DistinctBy(row => row.file_path).Where(row => !MotionManager.instance.HasCache(row.file_path)).ToList();
        var missing = new List<SysmotionElement>();
        for (var left = rows; left.Count > 0; left = [.. missing])
        {
            missing.Clear();
            var returned = 0;
            foreach (var row in left)
                MotionManager.instance.GetAnimationClip(clip =>
                {
                    dst?.Invoke((float)++returned / left.Count);
                    if (clip is null)
                        missing.Add(row);
                }, row);
            yield return new Until(() => returned == left.Count);
            if (missing.Count == 0)
                break;
            pathDownloadFailure = missing[0].file_path;
            if (!useDlFailDialog)
                yield break;
            yield return InitGameSystem.OfficialSiteDialogTask(StringTable.SystemUI12, "50", useRetry: true);
            pathDownloadFailure = null;
        }
        dst?.Invoke(1);
    }
}
