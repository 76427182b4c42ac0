/*
 * Gathers what the view displays about one achievement: a description text, progress lines, reward
 * rows and a quest on offer. For a QuestClear achievement, CreateDescText and FindOffer both take
 * the quest numbers from element.value[0] by way of Numbers. Progress and Rewards are iterators,
 * so they read the data only while their result is enumerated, and some of their rows carry an
 * action that raises an event of the view.
 */
using System.Globalization;
using SystemExtension.GameNumber;
using SystemExtension.String;
using static StringTable.TableData;

namespace GELM.Achievement;

// What there is to know about an achievement, line by line. A line can lead to an item or to another achievement.
public sealed partial class AchievementDetailView
{
    /// <summary>
    /// Begins with the period in yellow if its text is not empty, then the description. Kinds other
    /// than QuestClear end there; the rest of the method treats value[0] as a list of quest
    /// numbers.
    /// </summary>
    static string CreateDescText(AchievementElement element)
    {
        var lines = new List<string>();
        if (CommonUtil.PeriodToCurrentText(element.activeSchedule.scheduleElement) is { Length: > 0 } period)
            lines.AddRange([$"<color=yellow>{period}</color>", ""]);
        lines.Add(element.description);
        if (element.kind != AchieveType.QuestClear)
            return string.Join('\n', lines);
        lines.AddRange(["", StringTable.GetStringTable(AchievementCategoryUI29)]);
        // OfType drops null results, so a number for which no quest is found leaves no block in
        // the text.
        foreach (var quest in Numbers(element.value[0]).Select(GlobalResources.instance.questData.Find).OfType<QuestElement>())
        {
            lines.Add($"{StringTable.GetStringTable(AchievementCategoryUI30)}:{quest.name.ToFlatText(nonBreak: true)}");
            // The field is looked up through the NPC, so without an NPC both lines are left out.
            if (GlobalResources.instance.npcData.Find(quest.acceptNpc) is { } npc)
            {
                lines.Add($"{StringTable.GetStringTable(AchievementCategoryUI31)}:{npc.name.ToFlatText(nonBreak: true)}");
                if (GlobalResources.instance.fieldData.Find(npc.fieldNo) is { } field)
                    lines.Add($"{StringTable.GetStringTable(AchievementCategoryUI32)}:{field.field_jname.ToFlatText(nonBreak: true)}");
            }
            if (quest.showLvRange.isValid)
                lines.Add($"{quest.showLvRange}");
            lines.Add("");
        }
        // Cuts off the blank line that follows the last quest.
        return string.Join('\n', lines).TrimEnd();
    }

    // One that is made of others tells of each.
    IEnumerable<(string, Action?)> Progress(AchievementInfo info)
    {
        // A single line is enough for a completed achievement, for other kinds, and where value[0]
        // contains '|': "12|15" gives one line, "12&15" goes on to list the parts.
        if (info.isClear || info.element.kind != AchieveType.MultipleTypesAchieve || info.element.value[0].Contains('|'))
        {
            yield return (info.progressText, null);
            yield break;
        }
        var achievements = GameSystem.inst.achieveData;
        // A part that FindShowAchieveInfo does not return still gets its line, but with a null
        // action, so it leads nowhere.
        foreach (var part in info.element.targets.Select(achievements.FindAchieveInfo).OfType<AchievementInfo>())
            yield return ($"{part.element.name.ToFlatText(nonBreak: true)}({part.progressText})",
                achievements.FindShowAchieveInfo(part.element.achive_no) is null ? null : () => onSelectOtherAchieveDetail.Raise(part));
    }

    /// <summary>
    /// The order of the yields is the order of the rows. Amounts of zero or less give no row, nor
    /// do items without a number, a count or item data.
    /// </summary>
    IEnumerable<Reward> Rewards(AchievementInfo info)
    {
        var element = info.element;
        foreach (var reward in element.rewardItems)
        {
            if (reward is { item_no: > 0, item_num: > 0 } && GlobalResources.instance.itemData.Find(reward.item_no) is { } item)
                yield return Reward.Item(item.fullName.KeyCountText(reward.item_num), item, () => onSelectRewardDetailEvent.Raise(info, item));
        }
        if (element.reward_money > 0)
            yield return Reward.Money(element.reward_money.MoneyText());
        if (element.reward_exp > 0)
            yield return Reward.Exp(element.reward_exp.ExpText());
        if (element.reward_jexp > 0)
            yield return Reward.Jexp(element.reward_jexp.JexpText());
        if (element.reward_shop_coin > 0)
            yield return Reward.Gems(element.reward_shop_coin);
        if (element.reward_gacha_ticket > 0)
            yield return Reward.Tickets(element.reward_gacha_ticket);
        // etcRewardType holds one value, so at most one of the two point rows appears;
        // etcRewardCount is read according to it.
        if (element.etcRewardType == AchievementElement.EtcRewardType.StatusPoint)
            yield return new(element.etcRewardCount.StatusPtCountText(), Reward.Picture("menu-avatar"));
        if (element.etcRewardType == AchievementElement.EtcRewardType.SkillPoint)
            yield return new(element.etcRewardCount.SkillPtCountText(), Reward.Picture("menu-skills"));
        if (element.resourceText is { } resource)
            yield return new(resource, Reward.Picture("menu-gacha"));
    }

    /// <summary>The first of its quests that the player can take now, and who gives it.</summary>
    static (NPCElement, QuestElement)? FindOffer(AchievementElement element)
    {
        foreach (var quest in Numbers(element.value[0]).Select(GlobalResources.instance.questData.Find).OfType<QuestElement>())
        {
            // Triggers below 1 are empty slots and count as met: [0, 7] needs quest 7 cleared,
            // while [0, 0] or an empty list needs nothing. A quest without a giver is passed over
            // and the search goes on.
            if (quest.triggerQuestIds.TrueForAll(trigger => trigger < 1 || GameSystem.inst.questData.CheckQuestClear(trigger)) && Quest.META.FindGiver(quest) is { } giver)
                return (giver, quest);
        }
        return null;
    }

    /// <summary>
    /// Both separators are treated alike and empty entries vanish, so "3| 5&amp;&amp;8" gives 3, 5,
    /// 8 and an empty text gives nothing. An entry that is not a number throws FormatException, at
    /// the time of enumeration.
    /// </summary>
    static IEnumerable<int> Numbers(string text) =>
        text.Split(['|', '&'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Select(no => int.Parse(no, CultureInfo.InvariantCulture));
}
