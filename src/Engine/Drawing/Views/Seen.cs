namespace Engine;

/// <summary>Data that renderers need while they add themselves to a camera's view.</summary>
sealed class Seen
{
    public DrawView View = null!;
    public Camera Camera = null!;
    public DrawQuality Quality = null!;
    public Frustum Picture, Shadow;
    public bool HasShadows;

    /// <summary>Whether the shadows of an earlier frame are still good.</summary>
    public bool KeepsShadows;
    public SightLine Sight = null!;

    /// <summary>Light probes of the map; null for pictures within windows, whose bodies stand nowhere on the map.</summary>
    public LightProbes? Probes;

    /// <summary>Factor for distances when a level of detail is chosen. It depends on the field of view and the quality.</summary>
    public float DistanceFactor;

    /// <summary>
    /// Factor for distances when a level of detail is chosen for meshes that set their detail themselves. It ignores the quality.
    /// </summary>
    public float OwnDistanceFactor;

    /// <summary>
    /// Factor for the distance up to which things are drawn. It falls more slowly than their detail, since a landscape needs its distant
    /// trees.
    /// </summary>
    public float Reach;

    public Vector3 Eye => View.Light.Eye.AsVector3();
}
