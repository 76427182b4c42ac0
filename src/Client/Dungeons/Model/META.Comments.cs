using System.Globalization;

namespace GELM.Dungeon;

/// <summary>Which players may join a room, and the remaining automatic runs of its dungeon.</summary>
public record struct RoomRecruitInfo(RecruitStyle recruitStyle, bool isAuto, int replayCount, bool isFirstCreate);

// Stores who may join a room, and how many automatic runs remain, as numbers in the room's comment.
public static partial class META
{
    /// <summary>Which players may join a room if the dungeon does not let the room's creator choose.</summary>
    public static RecruitStyle GetStyleDungeonDefault(PvpRoomMode roomMode, int dungeonId) =>
        GlobalResources.instance.GetDungeonData(roomMode).Find(dungeonId) is { } dungeon ? StyleOf(dungeon.joinGroupType) ?? RecruitStyle.AnyOne : RecruitStyle.AnyOne;

    public static string MakeRoomComment(RecruitStyle recruitStyle, bool isAuto, int replayCount, bool isFirstCreate) => isAuto
        ? string.Create(CultureInfo.InvariantCulture, $"{(int)recruitStyle},1,{replayCount},{(isFirstCreate ? 1 : 0)}")
        : ((int)recruitStyle).ToString(CultureInfo.InvariantCulture);

    /// <summary>Reads the numbers from a room's comment. Missing or invalid numbers count as 0.</summary>
    public static RoomRecruitInfo ParseRoomComment(string? comment)
    {
        var parts = QuestElement.Numbers(comment ?? "", StringSplitOptions.RemoveEmptyEntries);
        var style = (RecruitStyle)parts.ElementAtOrDefault(0);
        return new(style, parts.ElementAtOrDefault(1) != 0, parts.ElementAtOrDefault(2), parts.ElementAtOrDefault(3) != 0);
    }
}
