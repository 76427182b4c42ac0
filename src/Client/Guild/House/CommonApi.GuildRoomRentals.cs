// What guilds rent, and what they have to build with.
public partial class CommonApi
{
    /// <summary>Calls back with the room to go to, its plots, and how far its parts have come.</summary>
    public static TaskHandle GuildRoomFacilityEntry(Action<ServerApiResult, long, GuildRoomFacilityInfo[], GuildRoomSectionInfo> dst, int facility_index) =>
        NetManager.inst.ExchangePacket<GuildRoomFacilityEntryResponsePacket>(reply => dst(reply.result, reply.room_uid, reply.info!, reply.section_info),
            new GuildRoomFacilityEntryRequestPacket(facility_index, false));

    public static TaskHandle GuildRoomFacilityRental(Action<ServerApiResult> dst, int facility_index, int facility_type, int rental_day, bool bNewRental) =>
        Ask<GuildRoomFacilityRentalResponsePacket>(dst, new GuildRoomFacilityRentalRequestPacket(facility_index, facility_type, rental_day, bNewRental));

    public static TaskHandle GuildRoomRentalInfoGet(Action<GuildRoomRentalInfoResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new GuildRoomRentalInfoRequestPacket());

    public static TaskHandle GuildRoomMaterialInfoGet(Action<GuildRoomMaterialInfo[]> dst) =>
        NetManager.inst.ExchangePacket<GuildRoomMaterialInfoResponsePacket>(reply => dst(reply.info!), new GuildRoomMaterialInfoRequestPacket());

    /// <summary>Calls back with keys of <see cref="GuildRoomFacilityData"/>, and how far the guild has come with each.</summary>
    public static TaskHandle GuildRoomFacilityEnableRental(Action<int[], int[]> dst) =>
        NetManager.inst.ExchangePacket<GuildRoomFacilityEnableRentalResponsePacket>(reply => dst(reply.facility_type!, reply.facility_exp!),
            new GuildRoomFacilityEnableRentalRequestPacket());

    public static TaskHandle GuildRoomRentalSectionOpen(Action<ServerApiResult> dst, int section_id) =>
        Ask<GuildRoomRentalSectionOpenResponsePacket>(dst, new GuildRoomRentalSectionOpenRequestPacket(section_id));
}
