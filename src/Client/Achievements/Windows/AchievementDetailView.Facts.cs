using System.Globalization;
using SystemExtension.GameNumber;
using SystemExtension.String;
using static StringTable.TableData;

namespace GELM.Achievement;

// What there is to know about an achievement, line by line. A line can lead to an item or to another achievement.
public sealed partial class AchievementDetailView
{
    static string CreateDescText(AchievementElement element)
    {
        var lines = new List<string>();
        if (CommonUtil.PeriodToCurrentText(element.activeSchedule.scheduleElement) is { Length: > 0 } period)
            lines.AddRange([$"<color=yellow>{period}</color>", ""]);
        lines.Add(element.description);
        if (element.kind != AchieveType.QuestClear)
            return string.Join('\n', lines);
        lines.AddRange(["", StringTable.GetStringTable(AchievementCategoryUI29)]);
        foreach (var quest in Numbers(element.value[0]).Select(GlobalResources.instance.questData.Find).OfType<QuestElement>())
        {
            lines.Add($"{StringTable.GetStringTable(AchievementCategoryUI30)}:{quest.name.ToFlatText(nonBreak: true)}");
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
        return string.Join('\n', lines).TrimEnd();
    }

    // One that is made of others tells of each.
    IEnumerable<(string, Action?)> Progress(AchievementInfo info)
    {
        if (info.isClear || info.element.kind != AchieveType.MultipleTypesAchieve || info.element.value[0].Contains('|'))
        {
            yield return (info.progressText, null);
            yield break;
        }
        var achievements = GameSystem.inst.achieveData;
        foreach (var part in info.element.targets.Select(achievements.FindAchieveInfo).OfType<AchievementInfo>())
            yield return ($"{part.element.name.ToFlatText(nonBreak: true)}({part.progressText})",
                achievements.FindShowAchieveInfo(part.element.achive_no) is null ? null : () => onSelectOtherAchieveDetail.Raise(part));
    }

    IEnumerable<(string, Action?)> Rewards(AchievementInfo info)
    {
        var element = info.element;
        foreach (var reward in element.rewardItems)
        {
            if (reward is { item_no: > 0, item_num: > 0 } && GlobalResources.instance.itemData.Find(reward.item_no) is { } item)
                yield return (item.fullName.KeyCountText(reward.item_num), () => onSelectRewardDetailEvent.Raise(info, item));
        }
        if (element.reward_money > 0)
            yield return (element.reward_money.MoneyText().MoneyPrefixed(), null);
        if (element.reward_exp > 0)
            yield return (element.reward_exp.ExpText().TrimEnd().ExpPrefixed(), null);
        if (element.reward_jexp > 0)
            yield return (element.reward_jexp.JexpText().TrimEnd().JexpPrefixed(), null);
        if (element.reward_shop_coin > 0)
            yield return (element.reward_shop_coin.FreeGemCountText().FreeGemPrefixed(), null);
        if (element.reward_gacha_ticket > 0)
            yield return (element.reward_gacha_ticket.TicketCountText().TicketPrefixed(), null);
        if (element.etcRewardType == AchievementElement.EtcRewardType.StatusPoint)
            yield return (element.etcRewardCount.StatusPtCountText(), null);
        if (element.etcRewardType == AchievementElement.EtcRewardType.SkillPoint)
            yield return (element.etcRewardCount.SkillPtCountText(), null);
    }

    static IEnumerable<int> Numbers(string text) =>
        text.Split(['|', '&'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Select(no => int.Parse(no, CultureInfo.InvariantCulture));
}
