/// <summary>What a quest asks for, of whom, and what it brings.</summary>
public sealed partial class QuestElement : TableSetMember, ITableRecord
{
    public enum Type { None, Normal, Daily, Event, World, WorldBoss, Raid, Account }
    public enum RepeatType { None, Normal, Repeat, Daily, Weekly }
    public enum TargetType { None, Defeat, Collect, DefeatCollect, SpecialDefeat, Achieve }

    /// <summary>What a quest is counted among.</summary>
    public enum TotallyType { None, Standard, Event, Daily }

    public enum ShowRewardType : byte { None, Exp, Item, All = 99 }

    public int questId;

    /// <summary>The shop at which it is offered; below 1 for any.</summary>
    public int shopNo;

    // The table has no groups.
    public string groupName = "";
    public int groupNo;
    public string categoryName = "";

    /// <summary>The same in every language.</summary>
    public int categoryNo => tables.questData.NumberOf(categoryName);

    /// <summary>The highest comes first.</summary>
    public int sortPriority;
    public string name = "";
    public string description = "";
    public Type type;
    public RepeatType repeatType;
    public string recommendLevel = "";
    public int campaignId;
    public TotallyType questTotallyType;
    public int acceptNpc;

    // Where the character goes when it plays by itself.
    public int defeatFieldNo, autoTargetFieldNo;
    public bool autoDisable;

    /// <summary>The quest's own field, which is entered by a room.</summary>
    public int specialDefeatFieldNo;
    public Vector3 exitPortalPosition;
    public int nextAutoAcceptQuestID;

    // Whether and when it may be accepted.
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

    /// <summary>What entering the quest's own field costs.</summary>
    public int transferDP;
    public int raidBattleTime;
    public int needAcceptPlayerCount;
    public ValueRangeInt raidJoinLvRange;
    public int raidJoinCapacity;
    public int nextRaidQuestId;
    public Vector3 nextRaidPortalPosition;

    /// <summary>Its use clears the quest at once.</summary>
    public ItemCountPair openItemInfo = new();
}
