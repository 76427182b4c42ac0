/*
 * Turns a quest into the lines and rewards of its page. Progress, Conditions and Rewards are
 * iterators, so they read the player's level, items and achievements only while the caller
 * enumerates them. They yield text with an optional action, and null means that the line has no
 * button. A sequence that yields nothing stands for a block with no content.
 */
using SystemExtension.GameNumber;
using SystemExtension.String;
using static StringTable.TableData;

namespace GELM.Quest;

// What there is to know about a quest, line by line. A line can lead to an item or to another quest.
public sealed partial class QuestDetailView
{
    IEnumerable<(string, Action?)> Progress(QuestInfo quest)
    {
        // Cleared quests and those without achievement targets get at most the one line of
        // progressText.
        if (quest.isClear || !quest.element.isTargetAchieve)
        {
            if (quest.progressText.Length > 0)
                yield return (quest.progressText, null);
        }
        else
        {
            // Zip pairs by position and stops at the shorter list. Invalid targets are skipped
            // only after pairing, so the remaining ones keep their own progress.
            foreach (var (achievement, isDone) in quest.element.targetAchieves.Zip(quest.achieveProgresses))
            {
                if (!achievement.isValid)
                    continue;
                var deeds = GameSystem.inst.achieveData;
                var progress = deeds.FindAchieveInfo(achievement.achieveNo) is { } info ? $"({info.progressText})" : "";
                yield return (Colored(isDone, achievement.achieveElement!.name.ToFlatText(nonBreak: true) + progress),
                    deeds.FindShowAchieveInfo(achievement.achieveNo) is null ? null : () => onSelectAchieveDetail.Raise(achievement.achieveNo));
            }
        }
        // Names the NPC who awaits the report, unless the player is already talking to that NPC.
        // With no NPC, the numbers differ and the line appears.
        if (quest is { acceptStatus: AcceptStatus.Accept, isWaitReport: true } && META.FindListener(quest.element) is { } listener
            && listener.npcNo != npcElement?.npcNo)
            yield return (StringTable.GetStringTable(QuestProgressUI6, listener.name), null);
    }

    IEnumerable<(string, Action?)> Conditions(QuestInfo quest)
    {
        var (element, level) = (quest.element, PlayerController.inst.playerStatus.level);
        // Both level ranges are checked on their own, so a quest can show two lines, one, or none.
        foreach (var (range, label) in new[] { (element.showLvRange, IntegrateQuestLabel6), (element.raidJoinLvRange, IntegrateQuestLabel7) })
        {
            if (range.isValid)
                yield return ($"{StringTable.GetStringTable(label)} {Colored(range.InRange(level, true, true), META.LevelText(range))}", null);
        }
        // Only the owned number is coloured: with three of five items, a red 3 stands before "/5".
        if (element.keyItemInfo is { isValid: true, itemElement: { } key } needed)
        {
            var have = questData.FindInventoryInfo(needed.itemNo).itemCount;
            yield return ($"{StringTable.GetStringTable(IntegrateQuestLabel1)}:{key.fullName.ToFlatText(nonBreak: true)}"
                + $"({Colored(have >= needed.count, have.DigitText())}/{needed.count.DigitText()})", () => onSelectRewardDetailEvent.Raise(quest, key));
        }
        // IDs of zero or less are left out, as are IDs that the quest data does not know.
        foreach (var id in element.triggerQuestIds.Where(id => id > 0))
        {
            if (GlobalResources.instance.questData.Find(id) is not { } trigger)
                continue;
            // The line leads to the other quest only while that is not cleared and there is a
            // QuestInfo for it.
            var (isClear, other) = (questData.CheckQuestClear(id), questData.FindQuestInfo(id));
            yield return (Colored(isClear, StringTable.GetStringTable(IntegrateQuestLabel8, trigger.name.ToFlatText(nonBreak: true))),
                isClear || other is null ? null : () => onSelectOtherQuestDetail.Raise(other));
        }
    }

    IEnumerable<Reward> Rewards(QuestInfo quest)
    {
        var (element, campaign) = (quest.element, quest.campaignElement);
        foreach (var reward in element.rewardItems.Where(reward => element.isShowRewardItem && reward.isValid))
        {
            // A variable of its own for each pass, so the button's action keeps the item of its
            // own reward.
            var item = reward.itemInfo.itemElement!;
            yield return Reward.Item($"{reward}", item, () => onSelectRewardDetailEvent.Raise(quest, item));
        }
        if (element.isShowRewardMoney)
            yield return Reward.Money(element.rewardMoneyRange.MoneyText(campaign));
        if (element.isShowRewardExp)
            yield return Reward.Exp(element.rewardExpRange.ExpText(campaign));
        if (element.isShowRewardJexp)
            yield return Reward.Jexp(element.rewardJexpRange.JexpText(campaign));
        if (element.isShowRewardCurrency)
            yield return Reward.Gems(element.rewardShopCoin);
        if (element.isShowRewardTicket)
            yield return Reward.Tickets(element.rewardGachaTicket);
    }

    /// <summary>
    /// White marks a condition that is met, red one that is not.
    /// </summary>
    static string Colored(bool isMet, string text) => $"<color={(isMet ? "white" : "red")}>{text}</color>";
}
