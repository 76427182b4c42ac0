/*
 * Checks the messages about a guild's room: farm plots, rented facilities and furniture. Replies
 * come in shorter and longer forms, and the tests read both, because a field missing at the end
 * must get a usable default instead of failing. The state of a plot is not sent but derived from
 * its other fields.
 */
using static GuildRoomFarmEffectData;
using static PacketBytes;

public class GuildRoomPacketsTests
{
    /// <summary>
    /// The harvest flag wins even without a seed and with time left. Without it, a tree counts as
    /// growing though it has no seed and no time left, whereas a field without a seed is empty and
    /// a fish with a seed is ripe at 0.
    /// </summary>
    [Theory]
    [InlineData(GuildRoomFarmKind.kTree, 0, false, 0, State.kInSeed)]
    [InlineData(GuildRoomFarmKind.kField, 0, false, 0, State.kEmpty)]
    [InlineData(GuildRoomFarmKind.kField, 0, true, 9, State.kHarvest)]
    [InlineData(GuildRoomFarmKind.kFish, 7, false, 1, State.kInSeed)]
    [InlineData(GuildRoomFarmKind.kFish, 7, false, 0, State.kHarvest)]
    public void FarmPlotStateFollowsFromSeedAndRemainingTime(GuildRoomFarmKind kind, int seed, bool isSettled, int left, State state) =>
        Assert.Equal(state, new GuildRoomFacilityInfo { farm_kind = (int)kind, seed_item_id = seed, harvest_flg = isSettled, time_left = left }.state);

    [Fact]
    public void FarmMessageIsReadWithOrWithoutLevels()
    {
        const string Plots = "00000010 0000000000000007 00000001 00000002 00000001 00000005 00000000 01 0000003C 00000004 00000003 00000002 00000001";
        var reply = Read<GuildRoomFacilityEntryResponsePacket>(Plots);
        var plot = Assert.Single(reply.info!);
        Assert.Equal((7, 2, 1, 5, true, 60), (reply.room_uid, plot.farm_kind, plot.farm_index, plot.seed_item_id, plot.harvest_flg, plot.time_left));
        Assert.Equal((4, 3, 2, 1),
            (reply.section_info.GetSectionCount(1), reply.section_info.GetSectionCount(2), reply.section_info.GetSectionCount(3), reply.section_info.GetSectionCount(4)));
        // The message ended after the four section counts, so level 1 and experience 0 are
        // defaults.
        Assert.Equal((1, 0), (reply.section_info.level_mine, reply.section_info.exp_mine));

        // The added numbers are pairs of experience and level, with the mine last: 00000032 is 50,
        // followed by level 3.
        reply = Read<GuildRoomFacilityEntryResponsePacket>(Plots + "00000000 00000001 00000000 00000001 00000000 00000001 00000032 00000003");
        Assert.Equal((3, 50, 1), (reply.section_info.level_mine, reply.section_info.exp_mine, reply.section_info.level_tree));
    }

    [Fact]
    public void OldFacilityRentalMessageIsReadWithoutNewerFields()
    {
        // The message ends after its one rental. The list of open sections is then empty, not
        // null.
        var reply = Read<GuildRoomRentalInfoResponsePacket>("00000001 00000001 00000002 00000E10 00000005");
        Assert.Equal((1, 2, 3600, 5), (reply.info![0].index, reply.info[0].facility_type, reply.info[0].left_time, reply.info[0].exp));
        Assert.Empty(reply.enable_open_section_id!);
        Assert.Equal([7, 8], Read<GuildRoomRentalInfoResponsePacket>("00000000 00000001 00000002 00000007 00000008").enable_open_section_id!);
    }

    [Fact]
    public void FurnitureMessageIsReadWithOrWithoutClientPositions()
    {
        // The three numbers after the eight-byte id are floats: 3F800000 is 1, 40000000 is 2 and
        // 40400000 is 3. 0000005A is 90 and 0004E20B is 320011.
        const string Piece = "00000001 0000000000000007 3F800000 40000000 40400000 0000005A 0000000000000009 00000002 0004E20B";
        var piece = Read<GuildRoomHouseLayoutGetResponsePacket>(Piece).info!.Single();
        Assert.Equal((7, new(1, 2, 3), 90, 9, 2, 320011, 0),
            (piece.item_unique_id, piece.position, piece.direction, piece.parent_item_id, piece.attach_point, piece.item_no, piece.client_position_1));
        // Two more signed numbers follow in the longer form; FFFFFFFC is -4.
        piece = Read<GuildRoomHouseLayoutGetResponsePacket>(Piece + "FFFFFFFC 00000005").info!.Single();
        Assert.Equal((-4, 5), (piece.client_position_1, piece.client_position_2));

        // The request has the change type, here 2, between the id and the position, and includes
        // the client positions.
        Assert.Equal("0000000000000007000000020000000000000000000000000000005A000000000000000900000002FFFFFFFC00000005",
            Write(new GuildRoomHouseLayoutChangeRequestPacket(7, GuildRoomLayoutChangeType.RoomToRoom, default, 90, 9, 2, -4, 5)));
    }
}
