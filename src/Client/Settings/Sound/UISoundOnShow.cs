/// <summary>Plays a sound when its object appears.</summary>
public sealed class UISoundOnShow : Component
{
    [Bound] UISoundManager.SoundType _soundType = UISoundManager.SoundType.Notice;

    protected override void OnStart() => UISoundManager.PlaySound(_soundType);
}
