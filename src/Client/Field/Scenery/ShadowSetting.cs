/// <summary>Distance up to which objects of a map cast shadows. The quality of shadows is the player's own setting.</summary>
public sealed class ShadowSetting : Component
{
    [field: Bound] public int distance { get; }

    public void ApplySetting() => SceneSettings.ShadowDistance = distance;

    protected override void OnCreate() => ApplySetting();
}
