/// <summary>Lets something be heard that comes into sight by itself.</summary>
public sealed class UISoundOnShow : Component
{
    [Bound] UISoundManager.SoundType _soundType = UISoundManager.SoundType.Notice;

    protected override void OnStart() => UISoundManager.PlaySound(_soundType);
}
