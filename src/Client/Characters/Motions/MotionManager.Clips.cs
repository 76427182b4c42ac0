public sealed partial class MotionManager
{
    /// <summary>Loads the motion of a row; none when it cannot be had.</summary>
    public TaskHandle GetAnimationClip(Action<MotionClip?> callback, SysmotionElement motion) =>
        AssetBundleManager.instance.LoadAssetBundleObject(
            (_, asset) => callback((asset as SceneObject)?.GetBelow<Animator>()?[motion.motion_name]?.Clip),
            motion.file_path, AssetBundleManager.LoadPriority.Interrupt, AssetBundleManager.CacheLifeTime.Scene);
}
