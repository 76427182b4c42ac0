/// <summary>Distance up to which objects on a map cast shadows. The quality of shadows is a setting of the player.</summary>
public sealed class ShadowSetting : Component
{
    [field: Bound] public int distance { get; }

    public void ApplySetting() => SceneSettings.ShadowDistance = distance;

    protected override void OnCreate() => ApplySetting();
}
