using SystemExtension.GameNumber;
using SystemExtension.String;
using static StringTable.TableData;

namespace GELM.Quest;

// Texts about the rewards of reported quests.
public static partial class META
{
    public static string FlatName(QuestElement quest) => quest.name.ToFlatText(nonBreak: true);

    /// <summary>Text for a range of levels. If there is no maximum, it contains only the minimum.</summary>
    public static string LevelText(ValueRangeInt levels) => levels.maxValue < 1 ? $"{levels.minValue}" : $"{Math.Max(1, levels.minValue)}–{levels.maxValue}";

    /// <summary>Text with the rewards of each reported quest. If there are several quests, their total follows.</summary>
    public static string GetQuestSuccessText(IReadOnlyCollection<ReportInfoPair> reports)
    {
        var blocks = new List<string>();
        var total = new Gain();
        foreach (var (quest, response) in reports)
        {
            var gain = Gain.Of(quest, response.rewardInfo);
            total.Add(gain);
            blocks.Add($"{FlatName(quest)}\n\n{gain}");
        }
        if (reports.Count > 1)
            blocks.Add($"{StringTable.GetStringTable(IntegrateQuestLabel15)}\n\n{total}");
        return string.Join($"\n{StringTable.GetStringTable(IntegrateQuestLabel4)}\n", blocks);
    }

    /// <summary>Shows a message that a quest was reported, with its rewards. Used if no quest window is open to show them.</summary>
    /// <param name="text">Text for the first line, with a placeholder for the quest's name.</param>
    /// <param name="report">The quest and the server's response.</param>
    public static void TellOfReport(StringTable.TableData text, ReportInfoPair report) =>
        InformTextWindow.ShowText($"{StringTable.GetStringTable(text, FlatName(report.element))}\n{Gain.Of(report.element, report.response.rewardInfo).Told("   ")}");

    /// <summary>
    /// Rewards of a quest, without hidden ones. The bonus of a campaign is shown only if the quest gives the same type of reward without
    /// the campaign.
    /// </summary>
    sealed class Gain
    {
        readonly Dictionary<(int no, bool isInStorage), int> items = [];
        (long amount, long added) exp, jexp, money;
        int gems, tickets;

        public static Gain Of(QuestElement quest, QuestRewardInfo reward)
        {
            var gain = new Gain();
            if (quest.isShowRewardExp)
                gain.exp = (reward.add_exp, reward.addCampaignReward.exp);
            if (quest.isShowRewardJexp)
                gain.jexp = (reward.add_jexp, reward.addCampaignReward.jexp);
            if (quest.isShowRewardMoney)
                gain.money = (reward.add_money, reward.addCampaignReward.money);
            gain.gems = quest.isShowRewardCurrency ? quest.rewardShopCoin : 0;
            gain.tickets = quest.isShowRewardTicket ? quest.rewardGachaTicket : 0;
            foreach (var (item, isGiven, hasFit) in quest.rewardItems.Zip((bool[])[reward.item1_get, reward.item2_get, reward.item3_get],
                [reward.item1_send_bag, reward.item2_send_bag, reward.item3_send_bag]))
            {
                if (isGiven && quest.isShowRewardItem)
                    gain.Add((item.itemInfo.itemNo, !hasFit), item.itemInfo.count);
            }
            return gain;
        }

        public void Add(Gain other)
        {
            exp = Sum(exp, other.exp);
            jexp = Sum(jexp, other.jexp);
            money = Sum(money, other.money);
            gems += other.gems;
            tickets += other.tickets;
            foreach (var (item, count) in other.items)
                Add(item, count);
        }

        public override string ToString() => Told("\n");

        public string Told(string between) =>
            string.Join(between, Lines()) is { Length: > 0 } text ? text : StringTable.GetStringTable(CommonLabel_NoReward);

        void Add((int no, bool isInStorage) item, int count) => items[item] = items.GetValueOrDefault(item) + count;

        IEnumerable<string> Lines()
        {
            if (exp.amount > 0)
                yield return exp.amount.ExpText(exp.added).TrimEnd().ExpPrefixed();
            if (jexp.amount > 0)
                yield return jexp.amount.JexpText(jexp.added).TrimEnd().JexpPrefixed();
            if (money.amount > 0)
                yield return money.amount.MoneyText(money.added).TrimEnd().MoneyPrefixed();
            if (gems > 0)
                yield return $"<color=yellow>{gems.FreeGemCountText().FreeGemPrefixed()}</color>";
            if (tickets > 0)
                yield return $"<color=yellow>{tickets.TicketCountText().TicketPrefixed()}</color>";
            foreach (var things in items.GroupBy(thing => thing.Key.isInStorage).OrderBy(things => things.Key))
            {
                if (things.Key)
                    yield return StringTable.GetStringTable(QuestFinishUI10);
                foreach (var (item, count) in things)
                    yield return $"{new ItemCountPair(item.no, count)}";
            }
        }

        static (long, long) Sum((long amount, long added) a, (long amount, long added) b) => (a.amount + b.amount, a.added + b.added);
    }
}
