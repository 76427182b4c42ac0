using System.Globalization;

namespace GELM.Dungeon;

/// <summary>Whom a room is for, and which round of a series it is.</summary>
public record struct RoomRecruitInfo(RecruitStyle recruitStyle, bool isAuto, int replayCount, bool isFirstCreate);

// The comment of a room is no text but some numbers.
public static partial class META
{
    /// <summary>Whom a room is for whose maker could not choose.</summary>
    public static RecruitStyle GetStyleDungeonDefault(PvpRoomMode roomMode, int dungeonId) =>
        GlobalResources.instance.GetDungeonData(roomMode).Find(dungeonId) is { } dungeon ? StyleOf(dungeon.joinGroupType) ?? RecruitStyle.AnyOne : RecruitStyle.AnyOne;

    public static string MakeRoomComment(RecruitStyle recruitStyle, bool isAuto, int replayCount, bool isFirstCreate) => isAuto
        ? string.Create(CultureInfo.InvariantCulture, $"{(int)recruitStyle},1,{replayCount},{(isFirstCreate ? 1 : 0)}")
        : ((int)recruitStyle).ToString(CultureInfo.InvariantCulture);

    /// <summary>What is missing or no number counts as 0.</summary>
    public static RoomRecruitInfo ParseRoomComment(string? comment)
    {
        var parts = QuestElement.Numbers(comment ?? "", StringSplitOptions.RemoveEmptyEntries);
        var style = (RecruitStyle)parts.ElementAtOrDefault(0);
        return new(style, parts.ElementAtOrDefault(1) != 0, parts.ElementAtOrDefault(2), parts.ElementAtOrDefault(3) != 0);
    }
}
