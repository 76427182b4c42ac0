namespace Engine;

/// <summary>One camera's view while renderers add themselves to it.</summary>
sealed class Seen
{
    public DrawView View = null!;
    public Camera Camera = null!;
    public DrawQuality Quality = null!;
    public Frustum Picture, Shadow;
    public bool HasShadows;

    /// <summary>Whether those of an earlier frame are still good.</summary>
    public bool KeepsShadows;
    public SightLine Sight = null!;

    /// <summary>None in pictures within windows, whose bodies stand nowhere on the map.</summary>
    public LightProbes? Probes;

    /// <summary>Turns a distance in metres into the one for which the degrees of detail are made.</summary>
    public float DistanceFactor;

    /// <summary>The same for a thing that says itself how far its fine meshes are shown.</summary>
    public float OwnDistanceFactor;

    /// <summary>The share of their distance up to which things are shown. Far trees make a landscape, so it shrinks less than their detail.</summary>
    public float Reach;

    public Vector3 Eye => View.Light.Eye.AsVector3();
}
