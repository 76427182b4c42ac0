namespace Engine;

/// <summary>The ears: sounds with a place are heard from this object. The one that was enabled last counts.</summary>
public sealed class AudioListener : Component
{
    static readonly List<AudioListener> Active = [];

    /// <summary>The listener that counts, if there is any.</summary>
    public static AudioListener? Current => Active.Count > 0 ? Active[^1] : null;

    protected override void OnEnable() => Active.Add(this);

    protected override void OnDisable() => Active.Remove(this);
}
