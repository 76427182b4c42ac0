/// <summary>Brings the motions of characters.</summary>
public sealed partial class MotionManager : SingletonBehaviour<MotionManager>
{
    public bool HasCache(int groupNameHash) => false;

    /// <summary>Calls back with the motion, or with none.</summary>
    public TaskHandle GetAnimationClip(Action<MotionClip?> dest, SysmotionElement element) =>
        AssetBundleManager.instance.LoadAssetBundleObject(
            (_, asset) => dest((asset as SceneObject)?.GetBelow<Animator>()?[element.motion_name]?.Clip),
            element.file_path, AssetBundleManager.LoadPriority.Interrupt, AssetBundleManager.CacheLifeTime.Scene);

    public void Reset(bool isAll)
    {
    }
}
