/// <summary>A dungeon, skill battle or defence battle for which players can open a room.</summary>
public abstract class DungeonElement : TableSetMember
{
    /// <summary>Groups of players that can play a dungeon together.</summary>
    public enum JoinGroupType
    {
        Free,
        Single,
        Party,
        Guild,
        Alliance,

        /// <summary>Rooms are always open to everybody; their creator cannot exclude players.</summary>
        FreeOnly,
    }

    public int id;

    /// <summary>Shop ID of the NPCs who offer the dungeon.</summary>
    public int shopNo;

    /// <summary>Category under which lists show the dungeon, and its priority within the category.</summary>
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

    /// <summary>
    /// Schedule on which the dungeon is open. If days of the week are set, the dungeon is open only on those days of the schedule.
    /// </summary>
    public ScheduleElementHandler activeSchedule = new();
    public Week week;

    public bool isShowList = true, isShowRanking;

    /// <summary>IDs of achievements that players must have completed to enter; 0 for none.</summary>
    public int[] clearAchieveIds = [];
    public int[] keyDungeonIds = [];

    /// <summary>Whether players can join an existing room without the achievements that are required for opening one.</summary>
    public bool ignoreJoinClearCondition;

    public string[] permitLangs = [];
    public int[] permitFortNos = [];

    /// <summary>Lowest and highest level and combat power with which players may enter; 0 for no limit.</summary>
    public int lvLimitMin, lvLimitMax;
    public int limitInspectionMin, limitInspectionMax;

    public RoomCost createCost = new(), joinCost = new();
    public ItemCountPair[] creatorRewardInfo = [];

    /// <summary>Cost and rewards for clearing the dungeon immediately, without playing it.</summary>
    public RoomCost directClearCost = new();
    public ItemCountPair[] directClearRewardInfos = [];

    /// <summary>IDs of the only equipment that players may wear; empty if everything is allowed.</summary>
    public int[] entryApproveEquipItemNos = [];

    public abstract PvpRoomMode roomMode { get; }

    /// <summary>Whether scores are times in milliseconds, so that the lowest score is the best.</summary>
    public virtual bool isTimed => false;

    public bool hasLvLimit => lvLimitMin >= 1 || lvLimitMax > 0;
    public bool hasInspectionLimit => limitInspectionMin >= 1 || limitInspectionMax > 0;

    /// <summary>
    /// Whether the dungeon is open on the given day. For dungeons, a new day does not begin at midnight but at an hour set by a constant.
    /// </summary>
    public bool isDuringWeek(DateTime now) => EventDay.IsOn(week, (now - tables.constData.challengeDungeonResetTimeOffset).DayOfWeek);

    public bool isPermitLocale => CommonUtilBase.CheckPermitLocale(permitLangs);
    public bool hasCreatorRewardInfo => creatorRewardInfo.Any(item => item.isValid);
    public bool hasDirectClearRewardInfo => directClearRewardInfos.Any(item => item.isValid);
    public bool hasEntryApproveEquip => entryApproveEquipItemNos.Any(no => no > 0);

    /// <summary>Cost of playing a dungeon once.</summary>
    public sealed class RoomCost
    {
        public ItemCountPair itemInfo = new();
        public int dp;

        /// <summary>Guild points that the dungeon costs.</summary>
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
