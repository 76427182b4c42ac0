/// <summary>Table of the shapes of obstacles.</summary>
public sealed class ObjectCollisionData : DataParseAllDicAbstract<int, ObjectCollisionElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, shape => shape.id);

    public ObjectCollisionElement? Find(int id) => FindInternal(id);
}

public sealed class ObjectCollisionElement : ITableRecord
{
    /// <summary>
    /// The table stores the type as a number, from 0 for Sphere to 4 for Pipe. Reordering the names
    /// or inserting one before the end would change the shape of existing rows.
    /// </summary>
    public enum Type { Sphere, Cylinder, HollowBox, HollowCylinder, Pipe }

    public int id;
    public Type type;
    public Vector3 shape;

    /// <summary>Whether the obstacle also blocks its own team.</summary>
    public bool friend_collision;

    /// <summary>
    /// The calls follow the order of the columns, so a column must be added here at its stored
    /// position.
    /// </summary>
    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.I32(ref type);
        c.Vector(ref shape);
        c.Bool(ref friend_collision);
    }
}
