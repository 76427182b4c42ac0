using System.Globalization;
using static System.StringSplitOptions;

public sealed partial class QuestElement
{
    public void Fields(RecordCodec c)
    {
        c.I32(ref questId);
        c.U8(ref type);
        c.Str8(ref name, questId, column: 2);
        c.Str16(ref description, questId, column: 3);
        var firstTriggers = new int[3];
        c.Each(firstTriggers, (c, ref quest) => c.I32(ref quest, "Quests"), nameof(triggerQuestIds));
        triggerQuestIds.AddRange(firstTriggers.Where(quest => quest > 0));
        var minLevel = 0;
        var maxLevel = 0;
        c.I32(ref minLevel);
        c.U8(ref repeatType);
        var baseDate = DataAbstract.TryParseDateTime(c.Str8("baseDate"));
        var baseDays = 0;
        c.I32(ref baseDays);
        c.U8(ref week);
        c.I32(ref defeatFieldNo, "Fields");
        Targets(c);
        rewardExpRange = Range(c, nameof(rewardExpRange));
        rewardJexpRange = Range(c, nameof(rewardJexpRange));
        rewardMoneyRange = Range(c, nameof(rewardMoneyRange));
        c.Each(rewardItems, (c, ref reward) =>
        {
            ItemCountPair.Fields(c, ref reward.itemInfo);
            c.F32(ref reward.rate);
        });
        c.I32(ref specialDefeatFieldNo, "Fields");
        c.Vector(ref exitPortalPosition);
        c.Each(worldCollectRateRewardInfos, PieceRate);
        c.I32(ref rewardRankingThreshold);
        rankingRewardItemInfo = Pair(c, nameof(rankingRewardItemInfo));
        c.Str8(ref categoryName, questId, column: 1);
        c.I32(ref needAcceptPlayerCount);
        baseDate += DataAbstract.TryParseTimeSpan(c.Str8("baseTime")) ?? TimeSpan.Zero;
        c.I32(ref transferDP);
        c.I32(ref shopNo);
        c.SkipStr8();
        Raid(c);
        keyItemInfo = Pair(c, nameof(keyItemInfo));
        var openItemNo = 0;
        var openItemCount = 0;
        c.I32(ref openItemNo, "Items");
        PieceRate(c, ref raidRateRewardInfo);
        c.Skip(5);
        c.I32(ref rewardGachaTicket);
        c.I32(ref rewardShopCoin);
        c.Skip(8);
        c.Bool(ref showNoAcceptList);
        showNoAcceptStartDate = DataAbstract.TryParseDateTime(c.Str8(nameof(showNoAcceptStartDate)));
        showNoAcceptEndDate = DataAbstract.TryParseDateTime(c.Str8(nameof(showNoAcceptEndDate)));
        c.Skip(9);
        c.I32(ref nextAutoAcceptQuestID, "Quests");
        permitLangs = [.. c.Str8(nameof(permitLangs)).Split(',', RemoveEmptyEntries)];
        c.I32(ref maxLevel);
        showLvRange = new(minLevel, maxLevel);
        c.Str8(ref recommendLevel);
        featureNos = Numbers(c.Str8(nameof(featureNos)), RemoveEmptyEntries);
        c.Refer(nameof(featureNos), "Features", featureNos);
        c.Skip(1);
        c.Bool(ref needJobMaster);
        startDate = DataAbstract.TryParseDateTime(c.Str8(nameof(startDate))) ?? baseDate;
        endDate = DataAbstract.TryParseDateTime(c.Str8(nameof(endDate))) ?? baseDate?.AddDays(baseDays);
        c.U8(ref showRewardType);
        c.I32(ref acceptNpc, "NPCs");
        c.I32(ref campaignId, "RoutineCampaign");
        c.Skip(4);
        c.I32(ref sortPriority);
        if (sortPriority < 1)
            sortPriority = int.MaxValue - questId;
        c.I32(ref questTotallyType);
        var furtherTriggerQuestIds = Numbers(c.Str16("furtherTriggerQuestIds"), RemoveEmptyEntries);
        c.Refer(nameof(furtherTriggerQuestIds), "Quests", furtherTriggerQuestIds);
        triggerQuestIds.AddRange(furtherTriggerQuestIds);
        c.Bool(ref showIgnoreTrigger);
        c.I32(ref openItemCount);
        openItemInfo = new(openItemNo, openItemCount);
        if (c.buildVersion < 37)
            return;
        c.Bool(ref autoDisable);
        c.I32(ref autoTargetFieldNo, "Fields");
    }

    /// <summary>Reads a list of numbers that are separated by commas. Parts that are not a number count as 0.</summary>
    internal static List<int> Numbers(string text, StringSplitOptions options) =>
        [.. text.Split(',', options).Select(number => int.TryParse(number, CultureInfo.InvariantCulture, out var value) ? value : 0)];

    // For quests that require achievements, the columns for monsters contain the IDs of these achievements.
    void Targets(RecordCodec c)
    {
        c.U8(ref targetType);
        c.Each(targetMobs, (c, ref mob) =>
        {
            var monster = mob.monsterNo;
            c.I32(ref monster, isTargetAchieve ? "Acheivements" : "Monsters");
            c.I32(ref mob.count);
            mob.monsterNo = monster;
        });
        if (isTargetAchieve)
        {
            for (var i = 0; i < targetMobs.Length; i++)
            {
                targetAchieves[i] = new() { achieveNo = targetMobs[i].monsterNo };
                targetMobs[i] = new(0, 0);
            }
        }
        c.Each(targetItems, ItemCountPair.Fields);
    }

    void Raid(RecordCodec c)
    {
        c.I32(ref raidBattleTime);
        raidJoinLvRange = Range(c, nameof(raidJoinLvRange));
        c.I32(ref raidJoinCapacity);
        c.I32(ref nextRaidQuestId, "Quests");
        c.Vector(ref nextRaidPortalPosition);
    }

    static ItemCountPair Pair(RecordCodec c, string name)
    {
        ItemCountPair[] pair = [new()];
        c.Each(pair, ItemCountPair.Fields, name);
        return pair[0];
    }

    static ValueRangeInt Range(RecordCodec c, string name)
    {
        var bounds = new (int Min, int Max)[1];
        c.Each(bounds, (c, ref bound) =>
        {
            c.I32(ref bound.Min);
            c.I32(ref bound.Max);
        }, name);
        return new(bounds[0].Min, bounds[0].Max);
    }

    static void PieceRate(RecordCodec c, ref PieceRateRewardInfo reward)
    {
        c.I32(ref reward.exp);
        c.I32(ref reward.jexp);
        c.I32(ref reward.money);
    }
}
