using System.Collections;
using System.Globalization;
using static StringTable.TableData;

/// <summary>Helper methods for opening a PvP room within the limits of its rule.</summary>
public static class PvCreateUtility
{
    /// <summary>Text and value of the option "no limit for the number of defeats". The battle then ends only when its time is up.</summary>
    public const string INFINITY_KILL_TEXT = "∞";
    public const int INFINITY_KILL_NUM = 1_000_000;

    /// <summary>IDs of the rules for guild battles, and the maximum number of players in such a battle.</summary>
    public const int GVG_RULE_ID = 299, GVG_RANKING_RULE_ID = 300, GVG_MAX_ENTRY = 200;

    /// <summary>Options for how many minutes a room waits for players.</summary>
    public static readonly int[] StartWaitMinutesAry = [1, 3, 5, 10, 30, 60];

    static GlobalResources Tables => GlobalResources.instance;

    static int OwnLevel => PlayerController.inst.playerStatus.level;

    static int HighestLevel => Math.Max(Tables.levelData.lastLevel, OwnLevel);

    /// <summary>Adjusts a level limit so that the creator of the room can always enter it.</summary>
    public static int FitMinLevel(int lv) => Math.Min(Math.Max(lv, 1), OwnLevel);

    public static int FitMaxLevel(int lv) => Math.Max(Math.Min(lv, HighestLevel), OwnLevel);

    public static int FitNumberRange(int target, int min, int max) => Math.Min(Math.Max(target, min), max);

    /// <summary>Label for the maximum number of players. In guild battles it is counted per guild, otherwise for the whole room.</summary>
    public static string GetCreateRuleName_Person(PvRuleElement element) =>
        StringTable.GetStringTable(element.id is GVG_RULE_ID or GVG_RANKING_RULE_ID ? PvRoomCreateUI11 : PvRoomCreateUI5);

    /// <summary>Requests a new room. The settings stay as they are, so that a refused request can be repeated.</summary>
    public static IEnumerator PvpMakeRoomStart(Action<ServerApiResult> result, RoomSettings setting)
    {
        setting = setting.Copy();
        setting.Adjust();
        yield return CommonApi.PvpMakeRoomStart(result, new()
        {
            mode = PvpRoomMode.Pvp, mission_no = setting.master_id, map_no = setting.mapNo, rule = (FieldVsRule)setting.rule, rule_option = setting.killNum,
            roomName = setting.roomName, comment = "", password = setting.passWord, inspection_ok = setting.isWatch,
            maximum_jon = setting.maxPerson, timeLimit_sec = setting.limitTime, waitTime_sec = setting.startTime,
            teamSplitType = setting.teamType, countMode = setting.countMode,
            limit_lv_min = setting.limitLowLevel, limit_lv_max = setting.limitHighLevel,
            limit_reincarnation_count_max = Tables.constData.maxReincarnation,
            limitPlayerRankMin = setting.minPlayerRank, limitPlayerRankMax = setting.maxPlayerRank,
        });
    }

    /// <summary>Hours of the day in which a rule is available, for rules that are not always available.</summary>
    public sealed class LimitedGvgPeriod
    {
        public int ruleId;
        public DateTime startTime, endTime;

        public bool isInPeriod => CheckInPeriod(SceneManager.serverTimeManager.EmulationTime);

        /// <summary>Reads today's hours for guild battles from the table of constants.</summary>
        public static LimitedGvgPeriod Create() => Create(Tables, SceneManager.serverTimeManager.EmulationTime);

        public static LimitedGvgPeriod Create(GlobalResources tables, DateTime now) => tables.constData.limitedRankingMatchTimePeriod is not { } row ? new()
            : new() { ruleId = row.GetValue<int>(), startTime = now.Date + TimeOf(row.value[1]), endTime = now.Date + TimeOf(row.value[2]) };

        public bool CheckInPeriod(DateTime now) => now >= startTime && now < endTime;

        public bool IsLimited(int id) => id == ruleId && !isInPeriod;

        public bool IsLimited(int id, DateTime now) => id == ruleId && !CheckInPeriod(now);

        static TimeSpan TimeOf(string? text) => TimeSpan.Parse(text ?? "", CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// Options from which the creator of a room can choose under a rule. Each list of texts has the same order as its list of values.
    /// </summary>
    public sealed class RoomEditData
    {
        public readonly List<string> mapNames = [], personNums = [], killNums = [], waitTimes = [], timeLimits = [];
        public readonly List<int> mapList = [], personList = [], killList = [], waitList = [], limitList = [];

        public RoomEditData(PvRuleElement element, GlobalResources tables)
        {
            foreach (var field in element.mapList.Select(tables.fieldData.Find).OfType<FieldElement>())
            {
                Add(mapNames, mapList, field.field_jname, field.field_no);
                isRanked |= field.field_rule.IsRankingRule();
            }
            editRoomName = !isRanked && !element.isNotEditRoomName;
            editStartTime = !isRanked && !element.isNotEditPlayTime;
            editPass = !isRanked && !element.isNotEditPassword;
            canWatch = element.isWatch;
            editWatch = !isRanked && canWatch;
            editLevel = !isRanked && !element.isNotEditLevel;
            editPlayerRank = !isRanked && !element.isNotEditPlayerRank;

            foreach (var places in element.personNumList.Where(places => places > 0))
                Add(personNums, personList, Text(places), places);
            foreach (var kills in element.killNumList.Where(kills => kills > 0))
            {
                if (kills == PvRuleElement.NoKillLimit)
                    Add(killNums, killList, INFINITY_KILL_TEXT, INFINITY_KILL_NUM);
                else
                    Add(killNums, killList, Text(kills), kills);
            }
            foreach (var minutes in element.limitTimeList.Where(minutes => minutes > 0))
                Add(timeLimits, limitList, Text(minutes), minutes);
            foreach (var minutes in editStartTime ? StartWaitMinutesAry : [tables.constData.pvRankingRuleWaitTime])
                Add(waitTimes, waitList, Text(minutes), minutes);
        }

        /// <summary>Whether the battle counts for the weekly ranking. If so, the creator cannot change its conditions.</summary>
        public bool isRanked { get; }

        public bool editRoomName { get; set; }
        public bool editStartTime { get; set; }
        public bool editPass { get; set; }
        public bool editWatch { get; set; }
        public bool editLevel { get; set; }
        public bool editPlayerRank { get; set; }
        public bool canWatch { get; set; }

        public bool editMapSelect => mapNames.Count > 0;
        public bool editPerson => personNums.Count > 0;
        public bool editKill => killNums.Count > 0;
        public bool editTimeLimit => timeLimits.Count > 0;

        public int GetMapId(int index) => mapList.ElementAtOrDefault(index);
        public int GetPersonNum(int index) => personList.ElementAtOrDefault(index);
        public int GetKillNum(int index) => killList.ElementAtOrDefault(index);
        public int GetTimeLimit(int index) => limitList.ElementAtOrDefault(index);
        public int GetWaitTime(int index) => waitList.ElementAtOrDefault(index);

        static void Add(List<string> names, List<int> values, string name, int value)
        {
            names.Add(name);
            values.Add(value);
        }

        static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// Options that the creator of a room has chosen. Times are in minutes until the room is opened, and then in seconds.
    /// </summary>
    public sealed class RoomSettings
    {
        public PvRuleElement element = null!;
        public int master_id;
        public string roomName = "";
        public int mapNo, rule;
        public int maxPerson, limitTime, killNum, startTime;
        public string passWord = "";
        public int limitLowLevel, limitHighLevel;
        public int minPlayerRank, maxPlayerRank;

        /// <summary>Limits of the rule for the equipment ranks that the creator can set as minimum and maximum.</summary>
        public int minPlayerRankLimit, maxPlayerRankLimit;
        public bool isWatch;
        public PvRuleElement.TeamType teamType;
        public bool countMode;
        public RoomEditData editData = null!;

        /// <summary>Selects the first option of each type, and applies the limits of the rule.</summary>
        public void Init(PvRuleElement element)
        {
            this.element = element;
            master_id = element.id;
            teamType = element.teamType;
            editData = new(element, Tables);
            limitLowLevel = PvRuleElement.DEFAULT_LOW_LIMIT_LEVEL;
            limitHighLevel = HighestLevel;
            var highestRank = Tables.constData.maxLimitPlayerRank;
            minPlayerRankLimit = element.hasPlayerRankLimit ? element.minPlayerRank : 0;
            maxPlayerRankLimit = element.hasPlayerRankLimit ? element.maxPlayerRank : highestRank;
            minPlayerRank = FitNumberRange(0, minPlayerRankLimit, maxPlayerRankLimit);
            maxPlayerRank = FitNumberRange(highestRank, minPlayerRankLimit, maxPlayerRankLimit);
            countMode = false;
            roomName = "";
            isWatch = editData.canWatch;
            mapNo = editData.GetMapId(0);
            maxPerson = editData.GetPersonNum(0);
            killNum = editData.GetKillNum(0);
            limitTime = editData.GetTimeLimit(0);
            startTime = editData.GetWaitTime(0);
        }

        public RoomSettings Copy() => (RoomSettings)MemberwiseClone();

        /// <summary>Prepares the settings for sending. Call this only once, because it converts minutes to seconds.</summary>
        public void Adjust()
        {
            var fieldRule = Tables.fieldData.Find(mapNo)?.field_rule ?? default;
            rule = (int)fieldRule;
            startTime *= 60;
            limitTime *= 60;
            if (fieldRule.IsRankingRule())
                roomName = "";
            else if (string.IsNullOrEmpty(roomName))
                roomName = StringTable.GetStringTable(PvRoomCreateUI42, PlayerController.inst.playerName);
            passWord ??= "";
        }
    }
}
