/// <summary>The sound of an effect, heard from where it begins.</summary>
public sealed class EffectSound : Component
{
    [Bound] public string clip = "";
    [Bound] public float delay;

    protected override void OnEnable()
    {
        if (SceneManager.soundManager.Exists())
            SceneManager.soundManager.AddSound(null, clip, Transform.Position, delay);
    }
}
