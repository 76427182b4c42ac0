/// <summary>Plants something.</summary>
public sealed class GuildRoomFarmPlantSeedPacket(int facility_type, int farm_kind, int farm_index, int item_id, long item_unique_id)
    : FarmPlotRequestPacket(facility_type, farm_kind, farm_index)
{
    public int item_id = item_id;

    /// <summary>The pile of the bag that it comes from; 0 to take it from the garage, or to buy it.</summary>
    public long item_unique_id = item_unique_id;

    public override void Body(Codec c)
    {
        base.Body(c);
        c.I32(ref item_id);
        c.I64(ref item_unique_id);
    }
}

public sealed class GuildRoomFarmPlantSeedResponsePacket : ResultResponsePacket;

/// <summary>Uses one thing that makes a plot ripe earlier.</summary>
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
