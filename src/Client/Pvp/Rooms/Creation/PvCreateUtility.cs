using System.Collections;
using static StringTable.TableData;

/// <summary>Lets a player make a room in which others fight him, within what its rule allows.</summary>
public static partial class PvCreateUtility
{
    /// <summary>How the choice reads that lets a battle last as long as there is time, and what is sent for it.</summary>
    public const string INFINITY_KILL_TEXT = "∞";
    public const int INFINITY_KILL_NUM = 1_000_000;

    /// <summary>The rules of battles between guilds, and how many players all of them together may send.</summary>
    public const int GVG_RULE_ID = 299, GVG_RANKING_RULE_ID = 300, GVG_MAX_ENTRY = 200;

    /// <summary>For so many minutes a room may wait for others.</summary>
    public static readonly int[] StartWaitMinutesAry = [1, 3, 5, 10, 30, 60];

    static GlobalResources Tables => GlobalResources.instance;

    static int OwnLevel => PlayerController.inst.playerStatus.level;

    static int HighestLevel => Math.Max(Tables.levelData.lastLevel, OwnLevel);

    /// <summary>Nobody keeps himself out of his room.</summary>
    public static int FitMinLevel(int lv) => Math.Min(Math.Max(lv, 1), OwnLevel);

    public static int FitMaxLevel(int lv) => Math.Max(Math.Min(lv, HighestLevel), OwnLevel);

    public static int FitNumberRange(int target, int min, int max) => Math.Min(Math.Max(target, min), max);

    /// <summary>What the number of places means: those of all, or those of each guild.</summary>
    public static string GetCreateRuleName_Person(PvRuleElement element) =>
        StringTable.GetStringTable(element.id is GVG_RULE_ID or GVG_RANKING_RULE_ID ? PvRoomCreateUI11 : PvRoomCreateUI5);

    /// <summary>Makes the room. The settings are used up by it.</summary>
    public static IEnumerator PvpMakeRoomStart(Action<ServerApiResult> result, RoomSettings setting)
    {
        setting.Adjust();
        yield return CommonApi.PvpMakeRoomStart(result, new()
        {
            mode = PvpRoomMode.Pvp, mission_no = setting.master_id, map_no = setting.mapNo, rule = (FieldVsRule)setting.rule, rule_option = setting.killNum,
            roomName = setting.roomName, comment = "", password = setting.passWord, inspection_ok = setting.isWatch,
            maximum_jon = setting.maxPerson, timeLimit_sec = setting.limitTime, waitTime_sec = setting.startTime,
            teamSplitType = setting.teamType, countMode = setting.countMode,
            limit_lv_min = setting.limitLowLevel, limit_lv_max = setting.limitHighLevel,
            limit_reincarnation_count_max = Tables.constData.GetValue("MaxReincarnation", -1),
            limitPlayerRankMin = setting.minPlayerRank, limitPlayerRankMax = setting.maxPlayerRank,
        });
    }
}
