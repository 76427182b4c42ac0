/*
 * Fills the three battle room pages with fixed data for the window preview. The module initializer
 * registers one callback for each page type, and a callback only fills the page that it is given.
 * The callbacks use the same page methods and static helpers as the real windows, so a change to
 * those also shows up here. All button and filter handlers are empty, so clicks do nothing.
 */
using System.Runtime.CompilerServices;
using static StringTable.TableData;

/// <summary>Sample data for the window preview: some rooms are waiting, some have a running battle, and some have a password.</summary>
static class PvRoomSample
{
    /// <summary>
    /// Room 2 sets no waitTime_sec and keeps 0, while rooms 1 and 3 still wait for 160 and 45
    /// seconds.
    /// </summary>
    static readonly PvpRoomInfo[] rooms =
    [
        new() { room_uid = 1, roomName = "Suli's room", rule = FieldVsRule.Deathmatch, maximum_join = 2, current_join = 1, waitTime_sec = 160, duration_sec = 180 },
        new() { room_uid = 2, roomName = "Everybody against Bram", rule = FieldVsRule.FFA, maximum_join = 8, current_join = 6, duration_sec = 241 },
        new() { room_uid = 3, roomName = "Friends of the wind", rule = FieldVsRule.LeaderKill, maximum_join = 6, current_join = 2, waitTime_sec = 45, duration_sec = 300, has_password = true },
    ];

    static readonly PvpRoomDetailInfo room = new()
    {
        room_uid = 1, any_master_id = 2401, roomName = "Suli's room", rule = FieldVsRule.Deathmatch, rule_option = 3, map_no = 30400, maximum_join = 4,
        waitTime_sec = 160, duration_sec = 180, limit_lv_min = 17, limit_lv_max = 30, limitPlayerRankMax = 99, inspection_ok = true,
        playerInfoS =
        [
            new() { character_no = 1204, name = "Suli", base_lv = 28, feature_no = 12, team_type = (GameConstants.TeamType)1 },
            new() { character_no = 31, name = "Torvan the Patient", base_lv = 22, feature_no = 14, team_type = (GameConstants.TeamType)2 },
        ],
    };

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<PvRoomSearchContentView>(page =>
        {
            page.SettingFilter(() => { }, PvEntryUtility.ConvertToRoomCategories(PvEntryUtility.GetActiveRoomCategory()));
            page.SettingLimitLevel(() => { }, 1, 30);
            // The deathmatch room gets map 30400, the same as the room of the detail page; the
            // other two get 30401.
            foreach (var info in rooms)
                page.CreateRoomCell().Info = new(info, new() { roomName = info.roomName, map_no = info.rule == FieldVsRule.Deathmatch ? 30400 : 30401, waitTime_sec = info.waitTime_sec, duration_sec = info.duration_sec });
        });
        // The page logic gets null for its window, so whatever ShowRules runs here cannot depend
        // on that window.
        WindowPreview.AddSample<PvRoomCreateContentView>(page => new PvRoomCreateWindowPage(null!).ShowRules(page));
        WindowPreview.AddSample<PvRoomDetailContentView>(page =>
        {
            // The time is fixed text that matches the room's waitTime_sec of 160: 2 minutes and 40
            // seconds.
            page.timerText.Value = StringTable.GetStringTable(PvRoomDetailUI2) + "00:02:40";
            page.memberAreaTitle.Value = StringTable.GetStringTable(PvRoomDetailUI9);
            page.CreateButton(() => { }, StringTable.GetStringTable(PvRoomDetailUI18));
            page.CreateButton(() => { }, StringTable.GetStringTable(PvRoomCreateUI31));
            PvRoomDetailWindowController.AddRules(page, room);
            foreach (var player in room.playerInfoS!)
                PvRoomDetailWindowController.AddMember(player, page.memberList);
        });
    }
}
