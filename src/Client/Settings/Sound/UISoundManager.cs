using System.Collections;

/// <summary>Plays the sounds of the interface. None is loaded yet.</summary>
public sealed partial class UISoundManager : Component
{
    static UISoundManager? _instance;

    public static void PlaySound(SoundType type)
    {
        if (_instance.Exists())
            _instance.Play(type);
    }

    public void Play(SoundType type)
    {
    }

    /// <summary>Loads the sounds that are heard most.</summary>
    public IEnumerator LoadSystem2DSound()
    {
        yield break;
    }

    protected override void OnCreate() => _instance = this;
}
