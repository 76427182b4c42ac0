using static FurnitureData;

/// <summary>Table of the furniture slots on walls and ceilings, for each size of players' houses.</summary>
public sealed class MyRoomFurniturePlacementData : DataParseAllListAbstract<int, MyRoomFurniturePlacementElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, place => place.room_size_id);

    public MyRoomFurniturePlacementElement? Find(int room_size_id, int placement_no, PlacementCategory placement_category) =>
        FindInternal(room_size_id).Find(place => place.IsOf(placement_category) && place.placement_no == placement_no);

    public int GetNumberPlaced(int room_size_id, PlacementCategory placement_category) =>
        FindInternal(room_size_id).Count(place => place.IsOf(placement_category));
}

public sealed class MyRoomFurniturePlacementElement : FurniturePlacementElement
{
    public int room_size_id;

    public override void Fields(RecordCodec c)
    {
        c.I32(ref room_size_id, "MyRoomSize");
        base.Fields(c);
    }
}
