/*
 * Hands two fillers to WindowPreview when the assembly is loaded, one for the room list and one
 * for the room details. Both draw dungeons from the game's own table, which is read when a filler
 * runs and not during registration.
 */
using System.Runtime.CompilerServices;

namespace GELM.Dungeon;

/// <summary>Sample data for previews of the dungeon windows: an NPC's dungeons, an open room, and the details of a dungeon.</summary>
static class DungeonSample
{
    /// <summary>
    /// Needs at least one dungeon in the table, as the first is taken without a check.
    /// </summary>
    static DungeonElement First => GlobalResources.instance.challeDungeonData.FindAll(_ => true)[0];

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<RoomListContentView>(ShowLists);
        WindowPreview.AddSample<RoomDetailContentView>(ShowDungeon);
    }

    static void ShowLists(RoomListContentView page)
    {
        foreach (var dungeon in GlobalResources.instance.challeDungeonData.FindAll(_ => true))
            page.AddRoomListCell().UpdateContent(dungeon);
        // Adds one more cell, this time with an open room: it has a password, a level limit, and
        // two player entries for four places, the second one blank.
        page.AddRoomListCell().UpdateContent(First, new()
        {
            room_uid = 1, any_master_id = First.id, maximum_join = 4, waitTime_sec = 75, initTime = Clock.Real, limit_lv_min = 11, combatPowerMin = 1200,
            comment = META.MakeRoomComment(RecruitStyle.Friend, true, 3, true), password = "1234", playerInfoS = [new() { character_no = 7, name = "Suli" }, new()],
        });
    }

    static void ShowDungeon(RoomDetailContentView page)
    {
        var model = DungeonData.Create(GlobalResources.instance.npcData.Find(npc => npc.npcType == NPCType.Dungeon)!, page.Object);
        // Uses the controller for creating a room, so the sample needs no room details.
        page.GetOrAddComponent<RoomDetailContentViewController.CreateController>().UpdateContent(model, First);
    }
}
