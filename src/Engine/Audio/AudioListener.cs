namespace Engine;

/// <summary>
/// The ears of the player: sounds with a position are heard from this object. If there are several listeners, the one that was enabled most
/// recently is used.
/// </summary>
public sealed class AudioListener : Component
{
    static readonly List<AudioListener> Active = [];

    /// <summary>The audio listener that is in use; null if there is none.</summary>
    public static AudioListener? Current => Active.Count > 0 ? Active[^1] : null;

    protected override void OnEnable() => Active.Add(this);

    protected override void OnDisable() => Active.Remove(this);
}
