namespace Engine;

/// <summary>A sun that shines along z everywhere, or a lamp that shines in all directions.</summary>
[EffectPart]
public sealed class Light : Component
{
    internal static readonly List<Light> Live = [];

    /// <summary>Whether this is the sun, which only has a direction. Otherwise it is a lamp.</summary>
    [Bound] public bool IsSun;

    [Bound] public Color Color = Color.White;
    [Bound] public float Intensity = 1;

    /// <summary>Distance in metres up to which a lamp shines.</summary>
    [Bound] public float Range = 7.5f;

    internal Vector3 Shine => new Vector3(Color.R, Color.G, Color.B) * Intensity;

    protected override void OnEnable() => Live.Add(this);

    protected override void OnDisable() => Live.Remove(this);
}
