/// <summary>
/// Create returns false without reading, so it sets no positions or camera angles.
/// </summary>
public sealed class FurniturePlacementData : DataAbstract<FurniturePlacementElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class FurniturePlacementElement
{
    public Vector3 position, camera_position;
    public float camera_rotate_x;
}
