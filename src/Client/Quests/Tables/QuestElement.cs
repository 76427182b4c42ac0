/// <summary>A quest: its conditions, targets and rewards.</summary>
public sealed partial class QuestElement : TableSetMember, ITableRecord
{
    public enum Type { None, Normal, Daily, Event, World, WorldBoss, Raid, Account }
    public enum RepeatType { None, Normal, Repeat, Daily, Weekly }
    public enum TargetType { None, Defeat, Collect, DefeatCollect, SpecialDefeat, Achieve }

    /// <summary>Categories for which the quest window shows the number of completed quests.</summary>
    public enum TotallyType { None, Standard, Event, Daily }

    public enum ShowRewardType : byte { None, Exp, Item, All = 99 }

    public int questId;

    /// <summary>Shop ID of the NPCs who offer the quest; below 1 for any.</summary>
    public int shopNo;

    // The table has no values for groups, so these fields keep their defaults.
    public string groupName = "";
    public int groupNo;
    public string categoryName = "";

    /// <summary>ID of the category. It is the same in every language.</summary>
    public int categoryNo => tables.questData.NumberOf(categoryName);

    /// <summary>Priority of the quest in the list; higher values come first.</summary>
    public int sortPriority;
    public string name = "";
    public string description = "";
    public Type type;
    public RepeatType repeatType;
    public string recommendLevel = "";
    public int campaignId;
    public TotallyType questTotallyType;
    public int acceptNpc;

    // IDs of the maps to which auto-play takes the character for the quest.
    public int defeatFieldNo, autoTargetFieldNo;
    public bool autoDisable;

    /// <summary>ID of the quest's own map, which players can only enter through a room.</summary>
    public int specialDefeatFieldNo;
    public Vector3 exitPortalPosition;
    public int nextAutoAcceptQuestID;

    // Conditions for when the quest is visible and can be accepted.
    public bool showNoAcceptList, showIgnoreTrigger;
    public readonly List<int> triggerQuestIds = [];
    public ValueRangeInt showLvRange;
    public ItemCountPair keyItemInfo = new();
    public Week week;
    public DateTime? showNoAcceptStartDate, showNoAcceptEndDate;
    public List<int> featureNos = [];
    public bool needJobMaster;
    public DateTime? startDate, endDate;
    public List<string> permitLangs = [];

    public TargetType targetType;
    public readonly MonsterCountPair[] targetMobs = [new(0, 0), new(0, 0), new(0, 0)];
    public readonly ItemCountPair[] targetItems = [new(), new(), new()];
    public readonly AchieveElementHandler[] targetAchieves = [new(), new(), new()];

    /// <summary>DP that it costs to enter the quest's own map.</summary>
    public int transferDP;
    public int raidBattleTime;
    public int needAcceptPlayerCount;
    public ValueRangeInt raidJoinLvRange;
    public int raidJoinCapacity;
    public int nextRaidQuestId;
    public Vector3 nextRaidPortalPosition;

    /// <summary>Items that the player can use up to complete the quest immediately.</summary>
    public ItemCountPair openItemInfo = new();
}
