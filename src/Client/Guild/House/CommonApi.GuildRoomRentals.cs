// Requests about the land that a guild rents, and its building materials.
public partial class CommonApi
{
    /// <summary>Calls back with the ID of the room to enter, the plots of the rented farm, and the farm's levels by kind of plot.</summary>
    public static TaskHandle GuildRoomFacilityEntry(Action<ServerApiResult, long, GuildRoomFacilityInfo[], GuildRoomSectionInfo> dst, int facility_index) =>
        NetManager.inst.ExchangePacket<GuildRoomFacilityEntryResponsePacket>(reply => dst(reply.result, reply.room_uid, reply.info!, reply.section_info),
            new GuildRoomFacilityEntryRequestPacket(facility_index, false));

    public static TaskHandle GuildRoomFacilityRental(Action<ServerApiResult> dst, int facility_index, int facility_type, int rental_day, bool bNewRental) =>
        Ask<GuildRoomFacilityRentalResponsePacket>(dst, new GuildRoomFacilityRentalRequestPacket(facility_index, facility_type, rental_day, bNewRental));

    public static TaskHandle GuildRoomRentalInfoGet(Action<GuildRoomRentalInfoResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new GuildRoomRentalInfoRequestPacket());

    public static TaskHandle GuildRoomMaterialInfoGet(Action<GuildRoomMaterialInfo[]> dst) =>
        NetManager.inst.ExchangePacket<GuildRoomMaterialInfoResponsePacket>(reply => dst(reply.info!), new GuildRoomMaterialInfoRequestPacket());

    /// <summary>
    /// Calls back with the kinds of land that can be rented, as keys of <see cref="GuildRoomFacilityData"/>, and the guild's experience
    /// with each.
    /// </summary>
    public static TaskHandle GuildRoomFacilityEnableRental(Action<int[], int[]> dst) =>
        NetManager.inst.ExchangePacket<GuildRoomFacilityEnableRentalResponsePacket>(reply => dst(reply.facility_type!, reply.facility_exp!),
            new GuildRoomFacilityEnableRentalRequestPacket());

    public static TaskHandle GuildRoomRentalSectionOpen(Action<ServerApiResult> dst, int section_id) =>
        Ask<GuildRoomRentalSectionOpenResponsePacket>(dst, new GuildRoomRentalSectionOpenRequestPacket(section_id));
}
