using Morvik.Context.PlayerPrefsService;
using static DungeonElement;
using static StringTable.TableData;

namespace GELM.Dungeon;

// Options for who may join a room, such as friends or guild members.
public static partial class META
{
    /// <param name="style">The option.</param>
    /// <param name="text">Key of the option's name.</param>
    /// <param name="needRecommendCp">Whether players need the recommended combat power.</param>
    /// <param name="isNotify">Whether the group can be told about the room in its chat.</param>
    /// <param name="canPassCode">Whether the room can be protected with a code.</param>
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

    /// <summary>Options for who may join, for dungeons without a restriction of their own.</summary>
    public static RecruitStyleInfo[] recruitStyles =>
        Array.ConvertAll(GlobalResources.instance.constData.enableDungeonGroupRecruit ? recruitStyles_new : recruitStyles_old, GetStyle);

    /// <summary>Unknown values count as the option that lets everybody join.</summary>
    public static RecruitStyleInfo GetStyle(RecruitStyle style) => recruitStylesAll[Enum.IsDefined(style) ? (int)style : 0];

    /// <summary>Options for who may join, from which the creator of a room can choose for this dungeon.</summary>
    public static RecruitStyleInfo[] GetValidRecruitStyles(DungeonElement dungeonElement) =>
        StyleOf(dungeonElement.joinGroupType) is { } only ? [GetStyle(only)] : recruitStyles;

    /// <summary>The option that is selected first: the one from the player's previous room, if it is available.</summary>
    public static RecruitStyleInfo GetRecruitStyle(DungeonElement dungeonElement) =>
        GetRecruitStyle(dungeonElement, (RecruitStyle)CharacterConfig.LastDungeonCreateJoinGroup(dungeonElement.roomMode));

    public static RecruitStyleInfo GetRecruitStyle(DungeonElement dungeonElement, RecruitStyle lastStyle)
    {
        var styles = GetValidRecruitStyles(dungeonElement);
        var last = GetStyle(lastStyle);
        return styles.Contains(last) ? last : styles[0];
    }

    /// <summary>Checks whether the player belongs to the group for which they open a room. Otherwise nobody could join it.</summary>
    public static ConditionResult CheckStyle(RecruitStyle style) => style switch
    {
        RecruitStyle.Party when !IsInParty => ConditionResult.NotJoinParty,
        RecruitStyle.Guild when Own.guildNo < 1 => ConditionResult.NotJoinGuild,
        RecruitStyle.Alliance when Own.alliNo < 1 => ConditionResult.NotJoinAlliance,
        _ => ConditionResult.None,
    };

    /// <summary>The only possible option if a dungeon is made for one type of group; null for all other dungeons.</summary>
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
