/// <summary>A quest: its conditions, targets and rewards.</summary>
public sealed partial class QuestElement : TableSetMember, ITableRecord
{
    public enum Type { None, Normal, Daily, Event, World, WorldBoss, Raid, Account }
    public enum RepeatType { None, Normal, Repeat, Daily, Weekly }
    public enum TargetType { None, Defeat, Collect, DefeatCollect, SpecialDefeat, Achieve }

    /// <summary>Totals of the quest window in which a quest can be counted.</summary>
    public enum TotallyType { None, Standard, Event, Daily }

    public enum ShowRewardType : byte { None, Exp, Item, All = 99 }

    public int questId;

    /// <summary>Number of the shop whose people offer the quest; below 1 for any.</summary>
    public int shopNo;

    // The table does not contain groups, so these fields keep their default values.
    public string groupName = "";
    public int groupNo;
    public string categoryName = "";

    /// <summary>Number of the category, which is the same in every language.</summary>
    public int categoryNo => tables.questData.NumberOf(categoryName);

    /// <summary>Position of the quest in the list; higher numbers come first.</summary>
    public int sortPriority;
    public string name = "";
    public string description = "";
    public Type type;
    public RepeatType repeatType;
    public string recommendLevel = "";
    public int campaignId;
    public TotallyType questTotallyType;
    public int acceptNpc;

    // Fields to which auto-play takes the character.
    public int defeatFieldNo, autoTargetFieldNo;
    public bool autoDisable;

    /// <summary>Field of the quest's own, which is only reached through a room.</summary>
    public int specialDefeatFieldNo;
    public Vector3 exitPortalPosition;
    public int nextAutoAcceptQuestID;

    // Conditions for showing and accepting the quest.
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

    /// <summary>Price of entering the quest's own field.</summary>
    public int transferDP;
    public int raidBattleTime;
    public int needAcceptPlayerCount;
    public ValueRangeInt raidJoinLvRange;
    public int raidJoinCapacity;
    public int nextRaidQuestId;
    public Vector3 nextRaidPortalPosition;

    /// <summary>Items that clear the quest at once.</summary>
    public ItemCountPair openItemInfo = new();
}
