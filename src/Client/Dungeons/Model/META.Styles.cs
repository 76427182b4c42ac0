using Morvik.Context.PlayerPrefsService;
using static DungeonElement;
using static StringTable.TableData;

namespace GELM.Dungeon;

// Kinds of groups for which a room can be opened.
public static partial class META
{
    /// <param name="style">The choice.</param>
    /// <param name="text">Key of its name.</param>
    /// <param name="needRecommendCp">Whether players need the recommended power.</param>
    /// <param name="isNotify">Whether the group can be told about the room in its chat.</param>
    /// <param name="canPassCode">Whether the room can have a pass code.</param>
    public readonly record struct RecruitStyleInfo(RecruitStyle style, StringTable.TableData text, bool needRecommendCp, bool isNotify, bool canPassCode)
    {
        public string name => StringTable.GetStringTable(text);
    }

    static readonly RecruitStyleInfo[] recruitStylesAll =
    [
        new(RecruitStyle.AnyOne, IntegrateRoomRecruitName_AnyOne, needRecommendCp: true, isNotify: false, canPassCode: true),
        new(RecruitStyle.Party, IntegrateRoomRecruitName_Party, needRecommendCp: false, isNotify: true, canPassCode: false),
        new(RecruitStyle.Beginner, IntegrateRoomRecruitName_Beginner, needRecommendCp: true, isNotify: false, canPassCode: true),
        new(RecruitStyle.Expert, IntegrateRoomRecruitName_Expert, needRecommendCp: true, isNotify: false, canPassCode: true),
        new(RecruitStyle.Guild, IntegrateRoomRecruitName_Guild, needRecommendCp: false, isNotify: true, canPassCode: false),
        new(RecruitStyle.Alliance, IntegrateRoomRecruitName_Alliance, needRecommendCp: false, isNotify: true, canPassCode: false),
        new(RecruitStyle.Friend, IntegrateRoomRecruitName_Friend, needRecommendCp: false, isNotify: false, canPassCode: false),
        new(RecruitStyle.Single, IntegrateRoomRecruitName_Single, needRecommendCp: false, isNotify: false, canPassCode: false),
    ];

    static readonly RecruitStyle[]
        recruitStyles_new = [RecruitStyle.AnyOne, RecruitStyle.Friend, RecruitStyle.Party, RecruitStyle.Guild, RecruitStyle.Alliance, RecruitStyle.Single],
        recruitStyles_old = [RecruitStyle.AnyOne, RecruitStyle.Party, RecruitStyle.Beginner, RecruitStyle.Expert];

    /// <summary>Choices for dungeons that are open to every kind of group.</summary>
    public static RecruitStyleInfo[] recruitStyles =>
        Array.ConvertAll(GlobalResources.instance.constData.enableDungeonGroupRecruit ? recruitStyles_new : recruitStyles_old, GetStyle);

    /// <summary>Unknown styles count as the one that lets everybody in.</summary>
    public static RecruitStyleInfo GetStyle(RecruitStyle style) => recruitStylesAll[Enum.IsDefined(style) ? (int)style : 0];

    /// <summary>Choices that the maker of a room has for a dungeon.</summary>
    public static RecruitStyleInfo[] GetValidRecruitStyles(DungeonElement dungeonElement) =>
        StyleOf(dungeonElement.joinGroupType) is { } only ? [GetStyle(only)] : recruitStyles;

    /// <summary>First selected choice, which is the one of the player's last room if possible.</summary>
    public static RecruitStyleInfo GetRecruitStyle(DungeonElement dungeonElement) =>
        GetRecruitStyle(dungeonElement, (RecruitStyle)CharacterConfig.LastDungeonCreateJoinGroup(dungeonElement.roomMode));

    public static RecruitStyleInfo GetRecruitStyle(DungeonElement dungeonElement, RecruitStyle lastStyle)
    {
        var styles = GetValidRecruitStyles(dungeonElement);
        var last = GetStyle(lastStyle);
        return styles.Contains(last) ? last : styles[0];
    }

    /// <summary>Refuses a room for a kind of group to which its maker does not belong, since nobody could join it.</summary>
    public static ConditionResult CheckStyle(RecruitStyle style) => style switch
    {
        RecruitStyle.Party when !IsInParty => ConditionResult.NotJoinParty,
        RecruitStyle.Guild when Own.guildNo < 1 => ConditionResult.NotJoinGuild,
        RecruitStyle.Alliance when Own.alliNo < 1 => ConditionResult.NotJoinAlliance,
        _ => ConditionResult.None,
    };

    /// <summary>The only possible choice, for dungeons that are made for one kind of group; null for all others.</summary>
    public static RecruitStyle? StyleOf(JoinGroupType joinGroupType) => joinGroupType switch
    {
        JoinGroupType.Single => RecruitStyle.Single,
        JoinGroupType.Party => RecruitStyle.Party,
        JoinGroupType.Guild => RecruitStyle.Guild,
        JoinGroupType.Alliance => RecruitStyle.Alliance,
        JoinGroupType.FreeOnly => RecruitStyle.AnyOne,
        _ => null,
    };
}
