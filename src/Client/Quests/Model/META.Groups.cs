using static StringTable.TableData;

namespace GELM.Quest;

// Groups that every quest window has, in addition to those of the table.
public static partial class META
{
    public static readonly int favoriteGroupId = -1, noAccpetGroupId = -2, acceptGroupId = -3, reportedGroupId = -4,
        spDefeatGroupId = -5, directClearGroupId = -6, guideLineGroupId = -7;

    public static GroupKey favoriteGroupKey => Key(favoriteGroupId, IntegrateQuestCategory4);
    public static GroupKey nonAcceptGroupKey => Key(noAccpetGroupId, IntegrateQuestCategory1);
    public static GroupKey acceptGroupKey => Key(acceptGroupId, IntegrateQuestCategory2);
    public static GroupKey reportedGroupKey => Key(reportedGroupId, IntegrateQuestCategory3);
    public static GroupKey spDefeatGroupKey => Key(spDefeatGroupId, IntegrateQuestCategory5);
    public static GroupKey directClearGroupKey => new(directClearGroupId, StringTable.GetStringTable(IntegrateQuestCategory10, QuestDirectClearUI1));
    public static GroupKey guideLineGroupKey => Key(guideLineGroupId, IntegrateQuestCategory11);

    public static bool CheckFavoriteGroup(GroupKey key) => key == favoriteGroupKey;
    public static bool CheckAcceptGroup(GroupKey key) => key == acceptGroupKey;
    public static bool CheckReportedGroup(GroupKey key) => key == reportedGroupKey;
    public static bool CheckSpDefeatGroup(GroupKey key) => key == spDefeatGroupKey;
    public static bool CheckDirectClearGroup(GroupKey key) => key == directClearGroupKey;
    public static bool CheckGuideLineGroup(GroupKey key) => key == guideLineGroupKey;

    /// <summary>Whether a group can contain quests that have not been accepted: all but favourites, accepted and reported ones.</summary>
    public static bool CheckNonAcceptGroup(GroupKey key) => !CheckFavoriteGroup(key) && !CheckAcceptGroup(key) && !CheckReportedGroup(key);

    /// <summary>Position of a group in the list: higher numbers come first, and the table's own groups have 0.</summary>
    public static int GroupSortPriority(GroupKey key) =>
        key == favoriteGroupKey ? 7
        : key == nonAcceptGroupKey ? 6
        : key == acceptGroupKey ? 5
        : key == spDefeatGroupKey ? 4
        : key == reportedGroupKey ? 3
        : key == directClearGroupKey ? 2
        : key == guideLineGroupKey ? 1 : 0;

    static GroupKey Key(int id, StringTable.TableData name) => new(id, StringTable.GetStringTable(name));
}
