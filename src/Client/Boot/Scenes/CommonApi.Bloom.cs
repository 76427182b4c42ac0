public partial class CommonApi
{
    /// <summary>Lets bright things shine over their edges, unless the scene does not want that.</summary>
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
