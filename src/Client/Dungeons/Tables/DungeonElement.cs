/// <summary>What a group of players can open as a room of its own: a dungeon, a battle of skill, a defence.</summary>
public abstract class DungeonElement : TableSetMember
{
    /// <summary>Who may play together.</summary>
    public enum JoinGroupType
    {
        Free,
        Single,
        Party,
        Guild,
        Alliance,

        /// <summary>Anybody, and nobody can be kept out.</summary>
        FreeOnly,
    }

    public int id;

    /// <summary>Offered by people with this shop.</summary>
    public int shopNo;

    /// <summary>Under this heading it stands in lists, those with a high priority first.</summary>
    public string category = "";
    public int sortPriority;

    public string name = "", description = "";
    public int startFieldNo;
    public TimeSpan limitTime;

    public int joinCapacity, minJoinNum;
    public JoinGroupType joinGroupType;
    public int campaignId;
    public int recommendInspection;
    public float mobSpawnRate;
    public bool enableAutoLapPlay;

    /// <summary>When it is open; a day of the week beside it counts, too.</summary>
    public ScheduleElementHandler activeSchedule = new();
    public Week week;

    public bool isShowList = true, isShowRanking;

    /// <summary>What has to be achieved before; 0 is nothing.</summary>
    public int[] clearAchieveIds = [];
    public int[] keyDungeonIds = [];

    /// <summary>Guests need not have achieved anything.</summary>
    public bool ignoreJoinClearCondition;

    public string[] permitLangs = [];
    public int[] permitFortNos = [];

    /// <summary>Levels and powers that are let in; 0 is no limit.</summary>
    public int lvLimitMin, lvLimitMax;
    public int limitInspectionMin, limitInspectionMax;

    public RoomCost createCost = new(), joinCost = new();
    public ItemCountPair[] creatorRewardInfo = [];

    /// <summary>What it costs and brings to be through at once.</summary>
    public RoomCost directClearCost = new();
    public ItemCountPair[] directClearRewardInfos = [];

    /// <summary>Players who wear anything else are not let in.</summary>
    public int[] entryApproveEquipItemNos = [];

    public abstract PvpRoomMode roomMode { get; }

    /// <summary>Whether its scores are times in thousandths of a second, so that the lowest is the best.</summary>
    public virtual bool isTimed => false;

    public bool hasLvLimit => lvLimitMin >= 1 || lvLimitMax > 0;
    public bool hasInspectionLimit => limitInspectionMin >= 1 || limitInspectionMax > 0;

    /// <summary>Whether it is open on the day to which a time belongs. Days of dungeons begin at an hour of their own.</summary>
    public bool isDuringWeek(DateTime now) => EventDay.IsOn(week, (now - tables.constData.challengeDungeonResetTimeOffset).DayOfWeek);

    public bool isPermitLocale => CommonUtilBase.CheckPermitLocale(permitLangs);
    public bool hasCreatorRewardInfo => creatorRewardInfo.Any(item => item.isValid);
    public bool hasDirectClearRewardInfo => directClearRewardInfos.Any(item => item.isValid);
    public bool hasEntryApproveEquip => entryApproveEquipItemNos.Any(no => no > 0);

    /// <summary>What it costs to play.</summary>
    public sealed class RoomCost
    {
        public ItemCountPair itemInfo = new();
        public int dp;

        /// <summary>Points of the guild.</summary>
        public long gp;

        public bool hasDpCost => dp > 0;
        public bool hasGpCost => gp > 0;
        public bool hasCost => itemInfo.isValid || hasDpCost || hasGpCost;

        public static RoomCost Read(RecordCodec c, string name, bool hasPoints)
        {
            RoomCost[] costs = [new()];
            c.Each(costs, (c, ref cost) =>
            {
                c.I32(ref cost.dp);
                if (hasPoints)
                    c.I64(ref cost.gp);
                ItemCountPair.Fields(c, ref cost.itemInfo);
                cost.itemInfo.count = Math.Max(cost.itemInfo.count, 1);
            }, name);
            return costs[0];
        }
    }
}
