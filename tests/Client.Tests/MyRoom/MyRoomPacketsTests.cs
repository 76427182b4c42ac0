/*
 * Compares home messages with their exact bytes, using Read to parse a response and Write to build
 * a request. The responses start with a result code, and 0x10 is the one with which details
 * follow.
 */
using static PacketBytes;

public class MyRoomPacketsTests
{
    /// <summary>
    /// The capacity follows only an open flag of 01; with 00 the message ends there and the
    /// capacity stays 0. With the code 0x1D1, the next value 2 must not be taken for the room type.
    /// </summary>
    [Theory]
    [InlineData("00000010 00000002 00000003 000000A0 00000032 01 00000006", 2, 3, 160, 50, true, 6)]
    [InlineData("00000010 00000002 00000003 000000A0 00000032 00", 2, 3, 160, 50, false, 0)]
    [InlineData("000001D1 00000002", 0, 0, 0, 0, false, 0)]
    public void HomeMessageContainsDetailsOnlyIfHomeExists(string bytes, int type, int level, int exp, int things, bool isOpen, int capacity)
    {
        var room = Read<MyRoomGetBaseInfoResponsePacket>(bytes).Info;
        Assert.Equal((type, level, exp, things, isOpen, capacity),
            (room.myroom_type, room.housing_level, room.housing_exp, room.max_obj_count, room.friend_enter_room_flg, room.capacity));
    }

    [Fact]
    public void FurnitureMoveRequestOmitsItemType()
    {
        var place = new MyRoomLayoutInfo
        {
            item_unique_id = 5, direction = 90, parent_item_unique_id = 6, placement_no = 2, item_no = 9, client_pos_x = -3, client_pos_y = 4,
        };
        // The first 00000002 is the kind of change, and item number 9 is left out. The response
        // below has no kind, but carries the item number before the position.
        Assert.Equal("0000000000000005 00000002 0000005A 0000000000000006 00000002 FFFFFFFD 00000004".Replace(" ", ""),
            Write(new MyRoomChangeLayoutRequestPacket(LayoutChange.Move, place)));
        var layout = Read<MyRoomGetLayoutInfoResponsePacket>("00000010 00000001 0000000000000005 0000005A 0000000000000006 00000002 00000009 FFFFFFFD 00000004");
        Assert.Equal([place], layout.Infos!);
    }

    [Fact]
    public void HomeWorkshopMessageListsActiveThenEmptySlots()
    {
        // Each list starts with its own count: one active slot with three numbers (2, 7 and 0x1E =
        // 30 seconds left), then two empty slots.
        var crafts = Read<MyRoomGetCreateInfoResponsePacket>("00000010 00000001 00000002 00000007 0000001E 00000002 00000000 00000001");
        Assert.Equal([new() { slot_index = 2, recipe_id = 7, left_time = 30 }], crafts.ActiveSlotArray!);
        Assert.Equal([0, 1], crafts.EmptySlotIndexArray!);
    }

    [Fact]
    public void HomeFriendMessageTellsWhetherVisitIsAllowed()
    {
        // The two flags differ, so swapping them would be noticed. The job number 0x103 needs more
        // than one byte.
        var friend = Assert.Single(Read<MyRoomGetFriendResponsePacket>("00000010 00000001 00000007 0141 0000000C 00000103 01 00 00000002").Infos!);
        Assert.Equal((7, "A", 12, 0x103, true, false, 2),
            (friend.characterNo, friend.name, friend.level, friend.job_no, friend.enable, friend.login_flg, friend.login_channel));
    }
}
