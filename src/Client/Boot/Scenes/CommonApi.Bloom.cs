// Nothing calls this, because no scene of this world uses the effect.
public partial class CommonApi
{
    /// <summary>Switches the bloom effect on or off, which makes bright objects glow. It stays off in scenes that do not use it.</summary>
    public static void SetBloom(bool flag)
    {
        if (Camera.Main is not { } camera)
            return;
        if (!flag)
            camera.Get<Bloom>()?.Enabled = false;
        else if (SceneRenderSettings.inst is { bloomNotUsed: false } scene)
        {
            var bloom = camera.Object.GetOrAdd<Bloom>();
            bloom.Enabled = true;
            bloom.Threshold = scene.bloomThreshold;
            bloom.Intensity = scene.bloomIntensity;
        }
    }
}
