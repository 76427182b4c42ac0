/// <summary>Sound of an effect, played at the position where the effect begins.</summary>
[EffectPart]
public sealed class EffectSound : Component
{
    [Bound] public string clip = "";
    [Bound] public float delay;

    /// <summary>Range within which the sound's pitch varies each time it is played. Must be 0 for sounds with a melody.</summary>
    [Bound] public float spread = 0.07f;

    protected override void OnEnable()
    {
        if (clip.Length > 0 && SceneManager.soundManager.Exists())
            SceneManager.soundManager.AddSound(sound => sound.Vary(spread), clip, Transform.Position, delay);
    }
}
