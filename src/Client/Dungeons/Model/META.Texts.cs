/*
 * Turns dungeon data into text for the player: unmet conditions, costs, limits, descriptions,
 * times and scores. Most methods just return a string, but the two coroutines can open a dialog
 * and SendRoomCreateNotification writes to the chat. The error dialog takes its lines from
 * ConditionResultText, which runs through one table of flags. Times and timed scores end in
 * TimeText, which expects seconds, so milliseconds are multiplied by 0.001 first. The overloads
 * that take an NPC find its room mode and pass it on.
 */
using System.Collections;
using System.Globalization;
using SystemExtension.GameNumber;
using SystemExtension.String;
using static StringTable.TableData;

namespace GELM.Dungeon;

// Texts that describe dungeons.
public static partial class META
{
    /// <summary>
    /// These patterns print parts of a time, not totals, and cut off smaller units without
    /// rounding. 3725 seconds gives "02:05" with MinutesSeconds, because the hour is dropped, and
    /// "01:02:05.00" with HoursToHundredths.
    /// </summary>
    const string MinutesSeconds = @"mm\:ss", MinutesToHundredths = @"mm\:ss\.ff", HoursToHundredths = @"hh\:mm\:ss\.ff";

    /// <summary>
    /// The order of the rows is the order of the lines in the message. A flag without a row here
    /// adds no line, so a new condition needs a row to be explained to the player.
    /// </summary>
    static readonly (ConditionResult condition, StringTable.TableData text)[] ConditionTexts =
    [
        (ConditionResult.NotEnoughLv, ConditionError_Lv),
        (ConditionResult.NotEnoughInspection, ConditionError_Inspection),
        (ConditionResult.NotEnoughRecruitInspection, ConditionError_RecruitInspection),
        (ConditionResult.NotEnoughDp, ConditionError_DP),
        (ConditionResult.NotEnoughGp, ConditionError_Gp),
        (ConditionResult.NotEnoughItem, ConditionError_Item),
        (ConditionResult.NotCreateGpCostRoom, ConditionError_GpCostCreate),
        (ConditionResult.NotJoinParty, ConditionError_JoinParty),
        (ConditionResult.NotJoinGuild, ConditionError_JoinGuild),
        (ConditionResult.NotJoinAlliance, ConditionError_JoinAlliance),
        (ConditionResult.NotHavFort, ConditionError_HavFort),
        (ConditionResult.NotMatchApproveEquip, ConditionError_ApproveEquip),
    ];

    /// <summary>Text with one line for each condition that the player does not meet.</summary>
    public static string ConditionResultText(ConditionResult conditionResult) =>
        string.Join('\n', ConditionTexts.Where(row => conditionResult.HasFlag(row.condition)).Select(row => "・" + StringTable.GetStringTable(row.text)));

    /// <summary>
    /// With None the coroutine ends without a dialog, so callers can run it without checking first.
    /// </summary>
    public static IEnumerator ShowConditionErrorDialog(ConditionResult conditionResult)
    {
        if (conditionResult != ConditionResult.None)
            yield return OkDialog.Create(null, "", $"{StringTable.GetStringTable(ConditionError_Body)}\n{ConditionResultText(conditionResult)}");
    }

    /// <summary>
    /// Checks again whether a dungeon is still open, because the player may have opened the list a while ago. Shows a message if it has
    /// closed.
    /// </summary>
    public static IEnumerator CheckValidAndAbort(Action<bool> dest, NPCElement? npcElement, DungeonElement dungeonElement, JoinMode joinMode)
    {
        // The result goes to dest before the dialog opens, so the caller has its answer even while
        // the message is still on screen. A valid dungeon ends the coroutine without a wait.
        var isValid = CheckValidJointDungeon(dungeonElement, npcElement, joinMode);
        dest(isValid);
        if (!isValid)
            yield return OkDialog.Tell(IntegrateRoomError6);
    }

    /// <summary>Announces a new room in the chat of the group that may join, and names the NPC who takes players there.</summary>
    public static void SendRoomCreateNotification(RecruitStyle style, DungeonElement dungeonElement, NPCElement keeper)
    {
        // Only these three styles have a chat of their own. Any other style gives null, and then
        // nothing is sent.
        ChatType? channel = style switch
        {
            RecruitStyle.Party => ChatType.PARTY,
            RecruitStyle.Guild => ChatType.GUILD,
            RecruitStyle.Alliance => ChatType.ALLIANCE,
            _ => null,
        };
        // A dungeon without a minimum level is announced with level 1: a limit of 0 becomes
        // Math.Max(1, 0) = 1. If the keeper's field is not found, the field name is passed as
        // null.
        if (channel is { } chat)
            CommonApi.ChatSay(chat, StringTable.GetStringTable(Common_RoomCreateNotify, UIUtil.StripSymbols(FlatName(dungeonElement)), Math.Max(1, dungeonElement.lvLimitMin),
                keeper.name, GlobalResources.instance.fieldData.Find(keeper.fieldNo)?.field_jname));
    }

    public static string FlatName(DungeonElement dungeonElement) => dungeonElement.name.ToFlatText(nonBreak: true);

    public static string GetDungeonDescriptionText(NPCElement npcElement) => GetDungeonDescriptionText(GetPvpRoomMode(npcElement));

    /// <summary>
    /// Modes without a text give an empty string, not null, so the result can be shown or joined
    /// directly.
    /// </summary>
    public static string GetDungeonDescriptionText(PvpRoomMode pvpRoomMode) => pvpRoomMode switch
    {
        PvpRoomMode.Challenge => StringTable.GetStringTable(IntegrateDungeonDescChallenge),
        PvpRoomMode.TechnicalBattle => StringTable.GetStringTable(IntegrateDungeonDescTechnical),
        PvpRoomMode.Defense => StringTable.GetStringTable(IntegrateDungeonDescDefense),
        _ => "",
    };

    public static string GetDungeonAttentionText(NPCElement npcElement) => GetDungeonAttentionText(GetPvpRoomMode(npcElement));

    public static string GetDungeonAttentionText(PvpRoomMode pvpRoomMode) => pvpRoomMode switch
    {
        PvpRoomMode.Challenge => StringTable.GetStringTable(IntegrateDungeonAttentionChallenge),
        PvpRoomMode.TechnicalBattle => StringTable.GetStringTable(IntegrateDungeonAttentionTechnical),
        PvpRoomMode.Defense => StringTable.GetStringTable(IntegrateDungeonAttentionDefense),
        _ => "",
    };

    /// <summary>Lists the costs of a dungeon, one line per type of cost. Discounts of a campaign are included.</summary>
    public static IEnumerable<string> CostTexts(DungeonElement.RoomCost cost, RoutineCampaignElement? campaign)
    {
        // The lines come in a fixed order: DP, GP, item. The campaign is only passed to the DP
        // text, so the other two lines show the plain cost.
        if (cost.hasDpCost)
            yield return cost.dp.DpText(campaign).DpPrefixed();
        if (cost.hasGpCost)
            yield return cost.gp.GpText().GpPrefixed();
        if (cost.itemInfo.isValid)
            yield return cost.itemInfo.ToString();
    }

    /// <summary>Text for a limit, such as a range of levels, after its name; empty if there is no limit.</summary>
    public static string LimitText(string name, int min, int max) =>
        min > 1 || max > 0 ? name + GameNumberUtil.RangeNumberText(min, max, isDigit: true, isShrink: false, isColor: false) : "";

    public static string SecTimeText_mmss(double sec) => TimeText(sec, MinutesSeconds);
    public static string SecTimeText_mmssff(double sec) => TimeText(sec, MinutesToHundredths);
    /// <summary>
    /// Despite its name, the parameter holds milliseconds in both Msec methods: 90500 becomes 90.5
    /// seconds and prints as "01:30".
    /// </summary>
    public static string MsecTimeText_mmss(double sec) => TimeText(sec * 0.001, MinutesSeconds);
    public static string MsecTimeText_mmssff(double sec) => TimeText(sec * 0.001, MinutesToHundredths);

    /// <summary>Converts a score to text; "---" if there is none.</summary>
    public static string ScoreText(DungeonElement dungeonElement, long score) => score < 1 ? "---"
        : dungeonElement.isTimed ? TimeText(score * 0.001, HoursToHundredths)
        : dungeonElement is TechnicalBattleElement { ruleType: TechnicalBattleElement.RuleType.Damage } ? score.NumberText(true, true, false)
        : score.DigitText();

    /// <summary>Groups dungeons by category, and sorts them by priority.</summary>
    public static List<KeyValuePair<string, List<DungeonElement>>> Convert(IEnumerable<DungeonElement> dungeonElementList) =>
        [.. dungeonElementList.OrderByDescending(dungeon => dungeon.sortPriority).GroupBy(dungeon => dungeon.category)
            .Select(group => KeyValuePair.Create(group.Key, group.ToList()))];

    /// <summary>
    /// Rounds to whole milliseconds first, because the pattern cuts off digits. A product that
    /// lands just below its true value, such as 1.2299999 seconds, becomes 1230 ms and prints
    /// "00:01.23"; unrounded it would print "00:01.22". Custom patterns also print no minus sign,
    /// so a negative time looks like a positive one.
    /// </summary>
    static string TimeText(double seconds, string pattern) =>
        TimeSpan.FromMilliseconds(Math.Round(seconds * 1000, MidpointRounding.AwayFromZero)).ToString(pattern, CultureInfo.InvariantCulture);
}
