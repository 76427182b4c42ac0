using static FurnitureData;

/// <summary>Table of the furniture slots on walls and ceilings, for rooms that all have the same size.</summary>
public sealed class FurniturePlacementData : DataAbstract<FurniturePlacementElement>
{
    const float Near = 0.01f;

    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    public FurniturePlacementElement? Find(int placement_no, PlacementCategory placement_category) =>
        FindInternal(place => place.IsOf(placement_category) && place.placement_no == placement_no);

    public FurniturePlacementElement? FindInPosition(Vector3 position, PlacementCategory placement_category) =>
        FindInternal(place => place.IsOf(placement_category) && Vector3.DistanceSquared(place.position, position) <= Near);

    public int GetNumberPlaced(PlacementCategory placement_category) => elements.Count(place => place.IsOf(placement_category));
}

/// <summary>A slot for one piece of furniture on a wall or ceiling.</summary>
public class FurniturePlacementElement : ITableRecord
{
    public PlacementCategory placement_category;

    /// <summary>Number of the slot, starting at 1 for each surface.</summary>
    public int placement_no;

    public Vector3 position;
    public float angle;

    /// <summary>Camera position while the player selects furniture for this slot.</summary>
    public Vector3 camera_position;
    public float camera_rotate_x;

    public bool IsOf(PlacementCategory category) => (placement_category & category) != 0;

    public virtual void Fields(RecordCodec c)
    {
        c.U8(ref placement_category);
        c.I32(ref placement_no);
        c.Vector(ref position);
        c.F32(ref angle);
        c.Vector(ref camera_position);
        c.F32(ref camera_rotate_x);
    }
}
