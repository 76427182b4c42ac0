namespace Engine;

/// <summary>Data that renderers need while they add themselves to a camera's view.</summary>
sealed class Seen
{
    public DrawView View = null!;
    public Camera Camera = null!;
    public DrawQuality Quality = null!;
    public Frustum Picture, Shadow;
    public bool HasShadows;

    /// <summary>Whether the shadow map of an earlier frame can be used again.</summary>
    public bool KeepsShadows;
    public SightLine Sight = null!;

    /// <summary>Light probes of the map; null for images inside windows, because the models in them are not on the map.</summary>
    public LightProbes? Probes;

    /// <summary>
    /// Factor by which distances are multiplied when a level of detail is chosen. It depends on the field of view and the quality.
    /// </summary>
    public float DistanceFactor;

    /// <summary>
    /// Factor by which distances are multiplied when a level of detail is chosen for a mesh with its own setting for detail. It does not
    /// depend on the quality.
    /// </summary>
    public float OwnDistanceFactor;

    /// <summary>
    /// Factor for the distance up to which objects are drawn. With lower quality, it decreases less than the detail of meshes, because a
    /// landscape needs its distant trees.
    /// </summary>
    public float Reach;

    public Vector3 Eye => View.Light.Eye.AsVector3();
}
