using System.Globalization;

public static partial class PvCreateUtility
{
    /// <summary>What a rule lets the maker of a room choose. Texts and values of a choice stand at the same place.</summary>
    public sealed class RoomEditData
    {
        const int UsualRankingWait = 5;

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
            foreach (var minutes in editStartTime ? StartWaitMinutesAry : [tables.constData.GetValue("PvRankingRuleWaitTime", UsualRankingWait)])
                Add(waitTimes, waitList, Text(minutes), minutes);
        }

        /// <summary>What is won there counts for the week, so that nobody bends the terms.</summary>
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
}
