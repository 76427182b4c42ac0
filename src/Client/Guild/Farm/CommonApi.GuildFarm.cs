// Requests about plots of a guild's farm. Three values identify a plot: the farm's key in GuildRoomFacilityData, the kind of plot, and the
// plot's index within that kind.
public partial class CommonApi
{
    public static TaskHandle GuildRoomFarmPlantSeed(Action<ServerApiResult> dst, int facility_type, int farm_kind, int farm_index, int item_id, long item_unique_id) =>
        Ask<GuildRoomFarmPlantSeedResponsePacket>(dst, new GuildRoomFarmPlantSeedPacket(facility_type, farm_kind, farm_index, item_id, item_unique_id));

    public static TaskHandle GuildRoomFarmPlantHarvest(Action<GuildRoomFarmHarvestResponsePacket> dst, int facility_type, int farm_kind, int farm_index) =>
        NetManager.inst.ExchangePacket(dst, new GuildRoomFarmHarvestRequestPacket(facility_type, farm_kind, farm_index));

    /// <summary>Takes one of the items harvested from a farm plot, or throws it away.</summary>
    /// <param name="dst">Receives the result.</param>
    /// <param name="facility_type">Key of the farm.</param>
    /// <param name="farm_kind">Kind of the plot.</param>
    /// <param name="farm_index">Index of the plot.</param>
    /// <param name="harvest_index">Index of the item in the list of harvested items.</param>
    /// <param name="take">True to take the item, false to throw it away.</param>
    /// <param name="is_bag">True for the bag, false for storage. Stone and wood always go to the guild's stock and need false.</param>
    /// <param name="gain_count">Number of items.</param>
    public static TaskHandle GuildRoomFarmPlantHarvestGain(Action<ServerApiResult> dst, int facility_type, int farm_kind, int farm_index, int harvest_index, bool take,
        bool is_bag, int gain_count) => Ask<GuildRoomFarmHarvestGainResponsePacket>(dst,
        new GuildRoomFarmHarvestGainRequestPacket(facility_type, farm_kind, farm_index, harvest_index, take, is_bag, gain_count));

    public static TaskHandle GuildRoomFarmTimeItem(Action<ServerApiResult> dst, int facility_type, int farm_kind, int farm_index, long item_unique_id) =>
        Ask<GuildRoomFarmTimeItemResponsePacket>(dst, new GuildRoomFarmTimeItemRequestPacket(facility_type, farm_kind, farm_index, item_unique_id));

    public static TaskHandle GuildRoomFarmHarvestClear(Action<ServerApiResult> dst, int facility_type, int farm_kind, int farm_index) =>
        Ask<GuildRoomFarmHarvestClearResponsePacket>(dst, new GuildRoomFarmHarvestClearRequestPacket(facility_type, farm_kind, farm_index));

    public static TaskHandle GuildRoomFarmSingleGet(Action<GuildRoomFarmSingleGetResponsePacket> dst, int facility_type, int farm_kind, int farm_index) =>
        NetManager.inst.ExchangePacket(dst, new GuildRoomFarmSingleGetRequestPacket(facility_type, farm_kind, farm_index));
}
