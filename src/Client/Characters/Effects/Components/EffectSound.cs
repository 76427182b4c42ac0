/// <summary>The sound of an effect, heard from where it begins.</summary>
public sealed class EffectSound : Component
{
    [Bound] public string clip = "";
    [Bound] public float delay;

    /// <summary>How much higher or lower it may sound each time. Leave it at 0 for anything with a tune.</summary>
    [Bound] public float spread = 0.07f;

    protected override void OnEnable()
    {
        if (clip.Length > 0 && SceneManager.soundManager.Exists())
            SceneManager.soundManager.AddSound(sound => sound.Vary(spread), clip, Transform.Position, delay);
    }
}
