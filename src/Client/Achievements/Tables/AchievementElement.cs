using System.Globalization;
using SystemExtension.GameNumber;

/// <summary>Something that can be achieved, and what that brings.</summary>
public sealed partial class AchievementElement : TableSetMember, ITableRecord
{
    public enum EtcRewardType { None, TimeLimitResource = 101, StatusPoint, SkillPoint }

    public enum Week : byte { None, Sunday, Monday, Tuesday, Wednesday, Thursday, Friday, Saturday }

    /// <summary>An item below 1 is none.</summary>
    public struct RewardItemInfo
    {
        public int item_no;
        public short item_num;
    }

    /// <summary>Values of <see cref="hide"/>: in the list, only once it is made, or never, nor does anybody hear of it.</summary>
    public const byte Listed = 0, ListedOnceCleared = 1, NeverListed = 2;

    string _achieveGroupName = "";
    string? _description;

    public int achive_no, achieveGroupNo;
    public string name = "", originDescription = "";
    public byte hide;

    /// <summary>Nobody has to fetch its reward.</summary>
    public bool isImmediate;
    public AchieveType kind;

    /// <summary>What it asks for; the kind decides what that means.</summary>
    public readonly string[] value = ["", "", ""];
    public int reward_money, reward_exp, reward_jexp, reward_shop_coin, reward_gacha_ticket;
    public readonly RewardItemInfo[] rewardItems = new RewardItemInfo[3];
    public string categoryName = "";
    public int categoryNo;
    public string buff = "";
    public string googleAchieveId = "", googleStatEventId = "", googleStatEventProperty = "";
    public string permitLangCSV = "";
    public Week week;
    public bool isAccountAchieve;
    public EtcRewardType etcRewardType;
    public int etcRewardId, etcRewardCount;
    public bool isAppsFlyer, isAnalytics;
    public string analyticsName = "";
    public int sortPriority;
    public bool isDailyReset, isWeeklyReset, isMonthlyReset;

    /// <summary>What has to be achieved before.</summary>
    public int[] showConditionAchieveIds = [];
    public int forceClearItemNo, forceClearItemAmount;

    /// <summary>How many times something has to be done, or how high something has to be; 0 where nothing is counted.</summary>
    public long denominatorValue;
    public bool rewardNeedCost, isGuildAchieve, isMissionAchieve, isOpenItemReduce;

    /// <summary>On which day of a character its mission begins.</summary>
    public int releaseProgressDays;
    public int clearOrder;

    /// <summary>A draw that it brings, and how many of it; none for most.</summary>
    public string? resourceText => etcRewardType == EtcRewardType.TimeLimitResource && tables.timeLimitResourceData.Find(etcRewardId) is { } resource
        ? resource.name.KeyCountText(etcRewardCount) : null;

    public AchieveType achieveType => kind;
    public string achieveGroupName => _achieveGroupName.Length > 0 ? _achieveGroupName : StringTable.GetStringTable(StringTable.TableData.AchievementMenuUI1);
    public bool isPermitLocale => CommonUtilBase.CheckPermitLocale(permitLangCSV);
    public ScheduleElementHandler activeSchedule { get; private set; } = new();

    public bool isDuringPeriod(DateTime now) => activeSchedule.CheckEnable(now);

    public void Fields(RecordCodec c)
    {
        c.I32(ref achive_no);
        c.Str8(ref name, achive_no, column: 2);
        c.SkipStr8();
        c.Str16(ref originDescription, achive_no, column: 3);
        c.SkipStr16();
        c.U8(ref hide);
        c.I16(ref kind);
        c.Each(value, (c, ref text) => c.Str16(ref text));
        c.I32(ref reward_money);
        c.I32(ref reward_exp);
        c.I32(ref reward_jexp);
        c.Each(rewardItems, (c, ref item) =>
        {
            c.I32(ref item.item_no, "Items");
            c.I16(ref item.item_num);
        });
        c.Skip(1);
        c.Str8(ref categoryName, achive_no, column: 1);
        Flag(c, ref isDailyReset, nameof(isDailyReset));
        c.Bool(ref isImmediate);
        c.U8(ref week);
        c.Str8(ref buff);
        c.Str8(ref googleAchieveId);
        c.Bool(ref isAccountAchieve);
        c.I32(ref reward_shop_coin);
        c.I32(ref reward_gacha_ticket);
        c.Str8(ref permitLangCSV);
        var (start, end) = (c.Str8("scheduleStart"), c.Str8("scheduleEnd"));
        c.I32(ref etcRewardType);
        c.I32(ref etcRewardId);
        c.I32(ref etcRewardCount);
        c.Skip(TypeSize.INT_SIZE);
        c.Bool(ref isAppsFlyer);
        c.I32(ref sortPriority);
        if (sortPriority == 0)
            sortPriority = achive_no;
        showConditionAchieveIds = [.. c.Str16(nameof(showConditionAchieveIds)).Split(',', StringSplitOptions.RemoveEmptyEntries)
            .Select(no => int.Parse(no, CultureInfo.InvariantCulture))];
        LaterFields(c);
        var scheduleNo = 0;
        if (c.buildVersion >= 26)
            c.I32(ref scheduleNo, "Schedule");
        activeSchedule = ScheduleElementHandler.CreateScheduleHandler(scheduleNo, DataAbstract.TryParseDateTime(start), DataAbstract.TryParseDateTime(end));
        if (denominatorValue < 1)
            denominatorValue = simulateDenominatorValue;
        if (c.buildVersion < 27)
            return;
        c.Str8(ref googleStatEventId);
        c.Str8(ref googleStatEventProperty);
    }

    void LaterFields(RecordCodec c)
    {
        if (c.buildVersion >= 14)
        {
            c.I32(ref forceClearItemNo, "Items");
            c.I32(ref forceClearItemAmount);
        }
        if (c.buildVersion >= 15)
            c.I32(ref denominatorValue);
        if (c.buildVersion >= 16)
            c.Bool(ref rewardNeedCost);
        if (c.buildVersion >= 17)
        {
            Flag(c, ref isWeeklyReset, nameof(isWeeklyReset));
            Flag(c, ref isMonthlyReset, nameof(isMonthlyReset));
        }
        if (c.buildVersion >= 18)
            Flag(c, ref isGuildAchieve, nameof(isGuildAchieve));
        if (c.buildVersion >= 19)
        {
            Flag(c, ref isMissionAchieve, nameof(isMissionAchieve));
            c.I32(ref releaseProgressDays);
        }
        if (c.buildVersion >= 20)
        {
            c.Bool(ref isAnalytics);
            c.Str16(ref analyticsName);
        }
        if (c.buildVersion >= 21)
            c.Str8(ref _achieveGroupName, achive_no, column: 4);
        if (c.buildVersion >= 22)
            c.I32(ref clearOrder);
        if (c.buildVersion >= 23)
            Flag(c, ref isOpenItemReduce, nameof(isOpenItemReduce));
        if (c.buildVersion >= 24)
            c.I32(ref categoryNo);
        if (c.buildVersion >= 25)
            c.I32(ref achieveGroupNo);
    }

    // Some truth values are two bytes wide.
    static void Flag(RecordCodec c, ref bool value, string name)
    {
        var number = (short)(value ? 1 : 0);
        c.I16(ref number, name: name);
        value = number != 0;
    }
}
