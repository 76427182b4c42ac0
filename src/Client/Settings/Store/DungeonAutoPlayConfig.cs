/*
 * Remembers which room auto-play repeats and how many runs are left, in a block of its own below
 * the current character's key. Save copies the room's data into the block, and Reset overwrites it
 * with an empty room and ends the repetition. Whether auto-play is repeating follows from
 * replayCount alone, which Save leaves untouched.
 */
namespace Morvik.Context.PlayerPrefsService;

/// <summary>
/// State of auto-play while it repeats a dungeon several times. It is saved, so that the remaining runs continue after a new login.
/// </summary>
public static class DungeonAutoPlayConfig
{
    /// <summary>
    /// The leading slash is needed, because OfCharacter appends the text to the character's key as
    /// it stands.
    /// </summary>
    static RecordStorageService.RecordBlock Block => PrefsBlocks.OfCharacter("/DungeonAutoPlay");

    public static bool validReplay
    {
        get => Block.Get("ValidReplayKey", false);
        set => Block.Set("ValidReplayKey", value);
    }

    public static int replayCount
    {
        get => Block.Get("ReplayCount", 0);
        set => Block.Set("ReplayCount", value);
    }

    public static bool isPlay => replayCount > 0;

    public static int startFieldNo
    {
        get => Block.Get("StartFieldNo", 0);
        set => Block.Set("StartFieldNo", value);
    }

    public static int ownerPlayerNo
    {
        get => Block.Get("OwnerPlayerNo", 0);
        set => Block.Set("OwnerPlayerNo", value);
    }

    /// <summary>
    /// Saved as the enum's number, so renumbering PvpRoomMode would change the meaning of saved
    /// rooms.
    /// </summary>
    public static PvpRoomMode dungeonType
    {
        get => Block.Get("DungeonType", PvpRoomMode.Challenge);
        set => Block.Set("DungeonType", value);
    }

    public static int dungeonNo
    {
        get => Block.Get("DungeonNo", 0);
        set => Block.Set("DungeonNo", value);
    }

    public static long lastRoomUid
    {
        get => Block.Get("LastRoomUid", 0L);
        set => Block.Set("LastRoomUid", value);
    }

    public static RecruitStyle recruitStyle
    {
        get => Block.Get("RecruitStyle", RecruitStyle.AnyOne);
        set => Block.Set("RecruitStyle", value);
    }

    /// <summary>Saves the room that auto-play enters again for the next run.</summary>
    public static void Save(PvpRoomDetailInfo info)
    {
        // A newly saved room does not count as valid for a replay until other code sets this to
        // true.
        validReplay = false;
        startFieldNo = info.provide_field_no;
        ownerPlayerNo = info.createPlayerNo;
        dungeonType = info.roomMode;
        dungeonNo = info.any_master_id;
        lastRoomUid = info.room_uid;
        recruitStyle = GELM.Dungeon.META.ParseRoomComment(info.comment).recruitStyle;
    }

    public static void Reset()
    {
        // Clears the room through the same path as a real one, so a field added to Save is reset
        // too. The count follows separately, which turns isPlay false.
        Save(new() { roomMode = PvpRoomMode.Challenge });
        replayCount = 0;
    }
}
