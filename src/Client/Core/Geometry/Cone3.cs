/// <summary>A cone with a rounded base: the part of a sphere around the vertex that lies within the opening angle, in radians.</summary>
public class Cone3(Vector3 vertex, Vector3 axis, float angle, float height)
{
    public Vector3 Vertex = vertex;
    public Vector3 Axis = axis;
    public float Angle = angle;
    public float Height = height;
}
