/// <summary>Plants a seed in a plot, or a bait in a fish plot.</summary>
public sealed class GuildRoomFarmPlantSeedPacket(int facility_type, int farm_kind, int farm_index, int item_id, long item_unique_id)
    : FarmPlotRequestPacket(facility_type, farm_kind, farm_index)
{
    public int item_id = item_id;

    /// <summary>Unique ID of the seed's stack in the bag; 0 takes the seed from storage or buys it.</summary>
    public long item_unique_id = item_unique_id;

    public override void Body(Codec c)
    {
        base.Body(c);
        c.I32(ref item_id);
        c.I64(ref item_unique_id);
    }
}

public sealed class GuildRoomFarmPlantSeedResponsePacket : ResultResponsePacket;

/// <summary>Uses an item that shortens the time until a plot can be harvested.</summary>
public sealed class GuildRoomFarmTimeItemRequestPacket(int facility_type, int farm_kind, int farm_index, long item_unique_id)
    : FarmPlotRequestPacket(facility_type, farm_kind, farm_index)
{
    public long item_unique_id = item_unique_id;

    public override void Body(Codec c)
    {
        base.Body(c);
        c.I64(ref item_unique_id);
    }
}

public sealed class GuildRoomFarmTimeItemResponsePacket : ResultResponsePacket;
