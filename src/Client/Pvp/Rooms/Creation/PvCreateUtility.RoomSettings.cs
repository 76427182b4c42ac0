using static StringTable.TableData;

public static partial class PvCreateUtility
{
    /// <summary>What the maker of a room has chosen so far. Times are minutes until it is sent, then seconds.</summary>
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

        /// <summary>Between these both ranks stay.</summary>
        public int minPlayerRankLimit, maxPlayerRankLimit;
        public bool isWatch;
        public PvRuleElement.TeamType teamType;
        public bool countMode;
        public RoomEditData editData = null!;

        /// <summary>Begins with the first choice of each kind, and lets in as many as the rule does.</summary>
        public void Init(PvRuleElement element)
        {
            (this.element, master_id, teamType) = (element, element.id, element.teamType);
            editData = new(element, Tables);
            (limitLowLevel, limitHighLevel) = (PvRuleElement.DEFAULT_LOW_LIMIT_LEVEL, HighestLevel);
            var highestRank = Tables.constData.maxLimitPlayerRank;
            (minPlayerRankLimit, maxPlayerRankLimit) = element.hasPlayerRankLimit ? (element.minPlayerRank, element.maxPlayerRank) : (0, highestRank);
            minPlayerRank = FitNumberRange(0, minPlayerRankLimit, maxPlayerRankLimit);
            maxPlayerRank = FitNumberRange(highestRank, minPlayerRankLimit, maxPlayerRankLimit);
            (countMode, roomName, isWatch) = (false, "", editData.canWatch);
            mapNo = editData.GetMapId(0);
            maxPerson = editData.GetPersonNum(0);
            killNum = editData.GetKillNum(0);
            limitTime = editData.GetTimeLimit(0);
            startTime = editData.GetWaitTime(0);
        }

        /// <summary>Once, right before it is sent.</summary>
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
