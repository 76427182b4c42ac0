namespace Engine;

/// <summary>One camera's view while renderers add themselves to it.</summary>
sealed class Seen
{
    public DrawView View = null!;
    public Camera Camera = null!;
    public DrawQuality Quality = null!;
    public Frustum Picture, Shadow;
    public bool HasShadows;

    /// <summary>Turns a distance in metres into the one for which the degrees of detail are made.</summary>
    public float DistanceFactor;

    public Vector3 Eye => View.Light.Eye.AsVector3();
}
