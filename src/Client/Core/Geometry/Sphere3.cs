public class Sphere3(Vector3 center, float radius)
{
    public Vector3 Center = center;
    public float Radius = radius;

    /// <summary>Sets centre and radius, so that a loop of hit tests can reuse a single object.</summary>
    public Sphere3 Reset(Vector3 center, float radius)
    {
        Center = center;
        Radius = radius;
        return this;
    }
}
