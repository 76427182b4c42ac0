using System.Globalization;
using SystemExtension.GameNumber;
using static AchieveType;
using static StringTable.TableData;

/// <summary>An achievement that players can complete, with its rewards.</summary>
public sealed class AchievementElement : TableSetMember, ITableRecord
{
    public enum EtcRewardType { None, TimeLimitResource = 101, StatusPoint, SkillPoint }

    /// <summary>A reward item; an ID below 1 means none.</summary>
    public struct RewardItemInfo
    {
        public int item_no;
        public short item_num;
    }

    /// <summary>Values of <see cref="hide"/>: always listed, listed only after completion, or never listed and never announced.</summary>
    public const byte Listed = 0, ListedOnceCleared = 1, NeverListed = 2;

    string _achieveGroupName = "";
    string? _description;

    public int achive_no, achieveGroupNo;
    public string name = "", originDescription = "";
    public byte hide;

    /// <summary>Whether the player gets the reward immediately, without claiming it.</summary>
    public bool isImmediate;
    public AchieveType kind;

    /// <summary>Parameters of the achievement. Their meaning depends on its type.</summary>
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

    /// <summary>IDs of achievements that must be completed before this one is shown.</summary>
    public int[] showConditionAchieveIds = [];
    public int forceClearItemNo, forceClearItemAmount;

    /// <summary>Count or value that the player has to reach; 0 if the achievement has none.</summary>
    public long denominatorValue;
    public bool rewardNeedCost, isGuildAchieve, isMissionAchieve, isOpenItemReduce;

    /// <summary>First day on which the achievement can be completed, counted from the account's creation (day 1).</summary>
    public int releaseProgressDays;
    public int clearOrder;

    /// <summary>Name and number of the prize draws that the player gets as a reward; null if there are none.</summary>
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
        if (tableOfTargets is { } table)
            c.Refer(nameof(value), table, targets);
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
        var start = c.Str8("scheduleStart");
        var end = c.Str8("scheduleEnd");
        c.I32(ref etcRewardType);
        c.I32(ref etcRewardId, etcRewardType == EtcRewardType.TimeLimitResource ? "TimeLimitResource" : null);
        c.I32(ref etcRewardCount);
        c.Skip(TypeSize.INT_SIZE);
        c.Bool(ref isAppsFlyer);
        c.I32(ref sortPriority);
        if (sortPriority == 0)
            sortPriority = achive_no;
        showConditionAchieveIds = [.. c.Str16(nameof(showConditionAchieveIds)).Split(',', StringSplitOptions.RemoveEmptyEntries)
            .Select(no => int.Parse(no, CultureInfo.InvariantCulture))];
        c.Refer(nameof(showConditionAchieveIds), "Acheivements", showConditionAchieveIds);
        LaterFields(c);
        var scheduleNo = 0;
        if (c.buildVersion >= 26)
            c.I32(ref scheduleNo, "ScheduleSetting");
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

    // Reads or writes a flag that takes two bytes in the file instead of one.
    static void Flag(RecordCodec c, ref bool value, string name)
    {
        var number = (short)(value ? 1 : 0);
        c.I16(ref number, name: name);
        value = number != 0;
    }

    // Texts about an achievement and its rewards.

    /// <summary>Description from the table; if it is empty, a text generated from the achievement's parameters.</summary>
    public string description => _description ??= (originDescription.Length > 0 ? originDescription : autoCreateDescription)
        + (isAccountAchieve ? $"\n\n{StringTable.GetStringTable(AchievementDataUI1)}" : "");

    public string autoCreateDescription
    {
        get
        {
            var template = StringTable.GetStringTable($"AchieveDescTemplate{(int)kind}");
            if (template.Length == 0)
                return "";
            if (kind == ItemCreate)
                return RecipeDescription(template);
            return GetAchieveMetaInfo(kind).conditionParamIndex is >= 0 and var index && value[index].Length == 0 ? ""
                : string.Format(CultureInfo.InvariantCulture, template, denominatorValue, string.Join('\n', TargetNames())).TrimEnd();
        }
    }

    public bool hasReward => Array.Exists(rewardItems, reward => reward is { item_no: > 0, item_num: > 0 } && tables.itemData.Find(reward.item_no) is not null)
        || reward_money > 0 || reward_exp > 0 || reward_jexp > 0 || reward_shop_coin > 0 || reward_gacha_ticket > 0
        || etcRewardCount > 0 && (etcRewardType is EtcRewardType.StatusPoint or EtcRewardType.SkillPoint || resourceText is not null);

    /// <summary>
    /// Whether the achievement can already be completed. Some become available only some days after the character's creation.
    /// </summary>
    public bool isMissionDuringPeriod(DateTime now, DateTime accountOrigin) => releaseProgressDays < 1
        || EventDay.Of(now).DayNumber - EventDay.Of(accountOrigin).DayNumber + 1 >= releaseProgressDays;

    IEnumerable<string> TargetNames() =>
        kind == ReachStatus ? StatusValues() : targets.Select(no => kind switch
        {
            SpecificSubjugate or SpecificSubjugateMulti => tables.monsterData.Find(no)?.monster_jname,
            MapArrival or PvpWinWithField or PvpLoseWithField => tables.fieldData.Find(no)?.field_jname,
            NpcTalk => tables.npcData.Find(no) is { } npc && tables.fieldData.Find(npc.fieldNo) is { } field ? $"{field.field_jname} - {npc.name}" : null,
            EmotionPlay => tables.emotionData.Find(no)?.emotion_name,
            MultipleTypesAchieve or GuildMemberClearCount => tables.achievementData.Find(no) is { } other ? $"{other.categoryName} - {other.name}" : null,
            JobChange => tables.jobData.FindByJobID(no)?.name,
            QuestClear => tables.questData.Find(no) is { } quest ? $"{quest.categoryName} - {quest.name}" : null,
            ChangeTakePet => tables.petsData.Find(no)?.pet_name,
            ChallengeDungeonClear or ChallengeDungeonCreate => tables.challeDungeonData.Find(no)?.name,
            DefenceBattle or DefenceBattleCreate or DefenceBattleClear => tables.defenseData.Find(no)?.name,
            TechnicalBattle or TechnicalBattleCreate => tables.technicalBattleData.Find(no)?.name,
            _ => null,
        }).OfType<string>();

    IEnumerable<string> StatusValues() => value[0].Split('&', StringSplitOptions.RemoveEmptyEntries).Select(Number)
        .Zip([StatusMainUI12, StatusMainUI14, StatusMainUI13, StatusMainUI16, StatusMainUI15])
        .Where(status => status.First > 0).Select(status => $"{StringTable.GetStringTable(status.Second)}:{status.First}");

    string RecipeDescription(string template) =>
        tables.clientRecipesData.Find(Number(value[0])) is { } recipe && tables.itemData.Find(Number(value[1])) is { } item
            ? string.Join('\n', template, $"{StringTable.GetStringTable(AchieveDescRecipeCategory)}:{recipe.category_name}",
                $"{StringTable.GetStringTable(AchieveDescRecipeName)}:{recipe.recipe_name}", $"{StringTable.GetStringTable(AchieveDescRecipeResultItem)}:{item.jpName}")
            : "";

    // Meaning of the parameters for each type of achievement.

    /// <summary>
    /// Indices in <see cref="value"/> of the number that has to be reached, and of the IDs of what is counted; -1 for none.
    /// </summary>
    public readonly record struct AchieveMetaInfo(int progressParamIndex, int conditionParamIndex, string conditionSeparator = "");

    /// <summary>IDs of what is counted, for example of monsters or maps.</summary>
    public IEnumerable<int> targets => GetAchieveMetaInfo(kind) is { conditionParamIndex: >= 0 and var index } meta
        ? value[index].Split(meta.conditionSeparator, StringSplitOptions.RemoveEmptyEntries).Select(Number).Where(no => no > 0)
        : [];

    /// <summary>Name of the table that contains the IDs in <see cref="targets"/>.</summary>
    string? tableOfTargets => kind switch
    {
        SpecificSubjugate or SpecificSubjugateMulti => "Monsters",
        MapArrival or PvpWinWithField or PvpLoseWithField => "Fields",
        NpcTalk => "NPCs",
        EmotionPlay => "Emotion",
        ItemUse or ExplicitItemBuy => "Items",
        ItemCreate => "Recipes",
        MultipleTypesAchieve or GuildMemberClearCount => "Acheivements",
        JobChange => "Features",
        QuestClear => "Quests",
        ChangeTakePet => "Pets",
        ChallengeDungeonClear or ChallengeDungeonCreate => "ChallengeDungeon",
        DefenceBattle or DefenceBattleCreate or DefenceBattleClear => "Defense",
        TechnicalBattle or TechnicalBattleCreate => "TechnicalBattle",
        _ => null,
    };

    long simulateDenominatorValue => GetAchieveMetaInfo(kind) is { progressParamIndex: >= 0 and var index }
        && long.TryParse(value[index], CultureInfo.InvariantCulture, out var number) ? number : 0;

    public static AchieveMetaInfo GetAchieveMetaInfo(AchieveType kind) => kind switch
    {
        SpecificSubjugate or OverallDead or EmotionPlay or (>= MissionClearTime and <= UseIosReview)
        or VirtualCurrency or TargetAttackHit or ExplicitItemBuy => new(1, 0),
        ItemUse => new(1, 0, "&"),
        PvpSubjugate or PvpDead or DefenceBattle or TechnicalBattle or ChallengeDungeonClear or PvpWinWithField or PvpLoseWithField or SpecificSubjugateMulti
            or (>= ChallengeDungeonCreate and <= DefenceBattleClear) or GuildMemberClearCount => new(1, 0, "|"),
        MapArrival or NpcTalk or JobChange => new(-1, 0, "|"),
        MultipleTypesAchieve or ReachStatus or QuestClear or ChangeTakePet => new(-1, 0, "&"),
        AccountCreateBeforeDate or ItemCreate => new(-1, 0),
        LeagueWinCount => new(1, -1),
        _ => new(0, -1),
    };

    static int Number(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;

    // Items that the player can use to complete an achievement immediately, or has to pay for its reward.

    /// <summary>Whether the player can use an item to complete the achievement immediately.</summary>
    public bool canFoceClear => !isGuildAchieve && !rewardNeedCost && forceClearItemNo > 0 && forceClearItemAmount > 0;

    /// <summary>Whether immediate completion costs fewer items if the character has already made progress.</summary>
    public bool canOpenItemReduce => canFoceClear && isOpenItemReduce && kind != AchieveType.MultipleTypesAchieve;

    /// <summary>Number of items that immediate completion costs at the given progress.</summary>
    public int ForceClearItemCount(long progress)
    {
        if (!canFoceClear)
            return 0;
        if (!canOpenItemReduce || denominatorValue <= 0 || progress <= 0)
            return forceClearItemAmount;
        var left = Math.Max(denominatorValue - progress, 0);
        return (int)((left * forceClearItemAmount + denominatorValue - 1) / denominatorValue);
    }
}
