/*
 * Calls the request helper of each room type with distinct numbers and then inspects the packets
 * the server received. Since no value repeats among neighbouring arguments, a swapped pair would
 * show up in the comparison. The packets are matched to the helpers by their order, so the calls
 * and the expected modes must stay in the same order.
 */
using static CommonApi;

public sealed class RoomRequestTests : FieldTest
{
    // These requests have many numbers in a row, and no window would show that two of them are swapped.
    [Fact]
    public void RequestsForOneTypeOfRoomSendAllLimits()
    {
        OfficialPvpMakeRoomStart(_ => { }, 1, 2, 3, 4, "c", "p", FieldVsRule.Hunt, 5, 6, 7, 8);
        SpecialDefeatQuestMakeRoomStart((_, _) => { }, 1, 2, 3, 4, "c", "p", FieldVsRule.Hunt, 5, 6, 7, 8);
        WorldBossQuestMakeRoomStart((_, _) => { }, 1, 2, 3, 4, "c", "p", FieldVsRule.Hunt, 5, 6, 7, 8);
        // This call has no rule and no 5, so its mission and level limits are again 6, 7 and 8.
        TechnicalBattleMakeRoomStart(_ => { }, 1, 2, 3, 4, "c", "p", 6, 7, 8, true, false, true, 9, 10, 11, 12, 13);
        // The requests have to be sent before the received packets are collected.
        Settle();
        var rooms = server.Received.OfType<PvpMakeRoomRequest>().ToArray();
        Assert.Equal([(PvpRoomMode.Officialpvp, true), (PvpRoomMode.MapQuest, false), (PvpRoomMode.WorldBossQuest, false), (PvpRoomMode.TechnicalBattle, false)],
            rooms.Select(room => (room.mode, room.inspection_ok)));
        Assert.All(rooms, room => Assert.Equal((1, 2, 3, 4, "c", "p", 6, 7, 8), (room.map_no, room.maximum_jon, room.timeLimit_sec, room.waitTime_sec, room.comment,
            room.password, room.mission_no, room.limit_lv_min, room.limit_lv_max)));
        // Index 3 is the technical battle, the last call. The three flags alternate so that
        // swapping neighbours is noticed.
        Assert.Equal((true, false, true, 9, 10, 11, 12, 13), (rooms[3].partyOnly, rooms[3].guildOnly, rooms[3].allianceOnly,
            rooms[3].limit_reincarnation_count_min, rooms[3].limit_reincarnation_count_max, rooms[3].campaign_id, rooms[3].combatPowerMin, rooms[3].combatPowerMax));
    }
}
