/// <summary>How far things throw shadows in a map. How fine they are is the player's own choice.</summary>
public sealed class ShadowSetting : Component
{
    [Bound] int _distance;

    public int distance => _distance;

    public void ApplySetting() => SceneSettings.ShadowDistance = _distance;

    protected override void OnCreate() => ApplySetting();
}
