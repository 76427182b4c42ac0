using Morvik.Context.PlayerPrefsService;
using static DungeonElement;
using static StringTable.TableData;

namespace GELM.Dungeon;

// For whom a room can be.
public static partial class META
{
    /// <param name="style">The choice.</param>
    /// <param name="text">Its name.</param>
    /// <param name="needRecommendCp">Only players with the recommended power may come.</param>
    /// <param name="isNotify">Those for whom it is can be told in their chat.</param>
    /// <param name="canPassCode">It may have a pass code.</param>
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

    /// <summary>What a dungeon offers that is for everybody.</summary>
    public static RecruitStyleInfo[] recruitStyles =>
        Array.ConvertAll(GlobalResources.instance.constData.enableDungeonGroupRecruit ? recruitStyles_new : recruitStyles_old, GetStyle);

    /// <summary>A style that does not exist lets everybody in.</summary>
    public static RecruitStyleInfo GetStyle(RecruitStyle style) => recruitStylesAll[Enum.IsDefined(style) ? (int)style : 0];

    /// <summary>Those among which the maker of a room chooses.</summary>
    public static RecruitStyleInfo[] GetValidRecruitStyles(DungeonElement dungeonElement) =>
        StyleOf(dungeonElement.joinGroupType) is { } only ? [GetStyle(only)] : recruitStyles;

    /// <summary>The one that is chosen before he does: what he took last time.</summary>
    public static RecruitStyleInfo GetRecruitStyle(DungeonElement dungeonElement) =>
        GetRecruitStyle(dungeonElement, (RecruitStyle)CharacterConfig.LastDungeonCreateJoinGroup(dungeonElement.roomMode));

    public static RecruitStyleInfo GetRecruitStyle(DungeonElement dungeonElement, RecruitStyle lastStyle)
    {
        var styles = GetValidRecruitStyles(dungeonElement);
        var last = GetStyle(lastStyle);
        return styles.Contains(last) ? last : styles[0];
    }

    /// <summary>Nobody could come to a room that is for a group which its maker does not have.</summary>
    public static ConditionResult CheckStyle(RecruitStyle style) => style switch
    {
        RecruitStyle.Party when !IsInParty => ConditionResult.NotJoinParty,
        RecruitStyle.Guild when Own.guildNo < 1 => ConditionResult.NotJoinGuild,
        RecruitStyle.Alliance when Own.alliNo < 1 => ConditionResult.NotJoinAlliance,
        _ => ConditionResult.None,
    };

    /// <summary>What is for one kind of group only leaves no choice; all else none.</summary>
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
