/// <summary>
/// Declares a table of collision shapes; Create loads nothing, and Find gives null for any ID.
/// </summary>
public sealed class ObjectCollisionData : DataParseAllDicAbstract<int, ObjectCollisionElement>
{
    public override bool Create(byte[]? bytes) => false;

    public ObjectCollisionElement? Find(int id) => null;
}

public sealed class ObjectCollisionElement
{
    /// <summary>
    /// A new record starts with 1 on each axis, not with a zero size.
    /// </summary>
    public Vector3 shape = Vector3.One;
    public bool friend_collision;
}
