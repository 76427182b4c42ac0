/// <summary>A dungeon, battle of skill or defence that a group of players can open as a room.</summary>
public abstract class DungeonElement : TableSetMember
{
    /// <summary>Groups of players for which a dungeon is made.</summary>
    public enum JoinGroupType
    {
        Free,
        Single,
        Party,
        Guild,
        Alliance,

        /// <summary>Rooms are always open to everybody; their maker cannot exclude players.</summary>
        FreeOnly,
    }

    public int id;

    /// <summary>Shop number of the people who offer the dungeon.</summary>
    public int shopNo;

    /// <summary>Heading under which lists show the dungeon, and its priority there.</summary>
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

    /// <summary>Schedule on which the dungeon is open. If a day of the week is set, both must apply.</summary>
    public ScheduleElementHandler activeSchedule = new();
    public Week week;

    public bool isShowList = true, isShowRanking;

    /// <summary>Deeds that players must have done to enter; 0 for none.</summary>
    public int[] clearAchieveIds = [];
    public int[] keyDungeonIds = [];

    /// <summary>Whether players who join a room do not need these deeds.</summary>
    public bool ignoreJoinClearCondition;

    public string[] permitLangs = [];
    public int[] permitFortNos = [];

    /// <summary>Levels and powers that may enter; 0 for no limit.</summary>
    public int lvLimitMin, lvLimitMax;
    public int limitInspectionMin, limitInspectionMax;

    public RoomCost createCost = new(), joinCost = new();
    public ItemCountPair[] creatorRewardInfo = [];

    /// <summary>Cost and rewards of clearing the dungeon at once, without playing it.</summary>
    public RoomCost directClearCost = new();
    public ItemCountPair[] directClearRewardInfos = [];

    /// <summary>The only gear that may be worn; empty if any may.</summary>
    public int[] entryApproveEquipItemNos = [];

    public abstract PvpRoomMode roomMode { get; }

    /// <summary>Whether scores are times in milliseconds, so that the lowest is the best.</summary>
    public virtual bool isTimed => false;

    public bool hasLvLimit => lvLimitMin >= 1 || lvLimitMax > 0;
    public bool hasInspectionLimit => limitInspectionMin >= 1 || limitInspectionMax > 0;

    /// <summary>Whether the dungeon is open on the day of this time. Days of dungeons begin at an hour of their own.</summary>
    public bool isDuringWeek(DateTime now) => EventDay.IsOn(week, (now - tables.constData.challengeDungeonResetTimeOffset).DayOfWeek);

    public bool isPermitLocale => CommonUtilBase.CheckPermitLocale(permitLangs);
    public bool hasCreatorRewardInfo => creatorRewardInfo.Any(item => item.isValid);
    public bool hasDirectClearRewardInfo => directClearRewardInfos.Any(item => item.isValid);
    public bool hasEntryApproveEquip => entryApproveEquipItemNos.Any(no => no > 0);

    /// <summary>Cost of playing a dungeon.</summary>
    public sealed class RoomCost
    {
        public ItemCountPair itemInfo = new();
        public int dp;

        /// <summary>Points of the guild that it costs.</summary>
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
