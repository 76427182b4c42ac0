/// <summary>How far things throw shadows in a map. How fine they are is the player's own choice.</summary>
public sealed class ShadowSetting : Component
{
    [field: Bound] public int distance { get; }

    public void ApplySetting() => SceneSettings.ShadowDistance = distance;

    protected override void OnCreate() => ApplySetting();
}
