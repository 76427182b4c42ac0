using static StringTable.TableData;

namespace GELM.Quest;

// Groups that every quest window contains in addition to those from the table.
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

    /// <summary>
    /// Whether a group can contain quests that have not been accepted. This is true for all groups except favourites, accepted quests and
    /// reported quests.
    /// </summary>
    public static bool CheckNonAcceptGroup(GroupKey key) => !CheckFavoriteGroup(key) && !CheckAcceptGroup(key) && !CheckReportedGroup(key);

    /// <summary>Priority of a group in the list; higher values come first. Groups from the table have 0.</summary>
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
