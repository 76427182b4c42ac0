using System.Collections;
using SystemExtension.String;
using static DialogBase.BackgroundType;
using static StringTable.TableData;
using static YesNoCancelDialog.Result;

namespace GELM.Achievement;

// Takes rewards of completed achievements.
public sealed partial class AchievementContentViewController
{
    void OnSelectAllReceipt() => StartTask(ReceiveAndReload(achieveData.GainWaitAchievementInfos()));

    void OnSelectReceipt(AchievementInfo info) => StartTask(ReceiveAndReload(info));

    IEnumerator ReceiveAndReload(params AchievementInfo[] waiting)
    {
        var isExecute = false;
        yield return GainRewards(isDone => isExecute = isDone, waiting);
        if (!isExecute)
            yield break;
        // Keys and gamepad go on to the next reward. With the mouse, the same achievement stays selected.
        if (CanvasManager.instance.isButtonMode && !isFavoriteGroup)
            targetAchieveElement = currentAchieveInfoList.Concat(achieveInfoList).FirstOrDefault(HasRewardHere)?.element;
        UpdateContent(isForce: true);
    }

    // Whether this window lists an achievement whose reward can be taken. The player's own and those of the guild have separate windows.
    bool HasRewardHere(AchievementInfo info) => info.hasGainWaitReward && info.element.isGuildAchieve == isGuildAchieve;

    /// <summary>Asks for confirmation, takes the rewards one by one, and lists everything that was gained.</summary>
    /// <param name="dest">Called with true if at least one was taken; not called if the player declines.</param>
    /// <param name="gainWaitAchieveInfos">Completed achievements whose rewards are taken.</param>
    IEnumerator GainRewards(Action<bool> dest, AchievementInfo[] gainWaitAchieveInfos)
    {
        const string key = "GainRewards";
        if (taskBlockGroup.CheckBlock(key))
            yield break;
        using var block = taskBlockGroup.Block(key);

        var priced = Array.FindAll(gainWaitAchieveInfos, info => info.element.rewardNeedCost && PriceOf(info).isValid);
        var choice = Cancel;
        yield return AskForRewards(answer => choice = answer, gainWaitAchieveInfos.Length, priced);
        if (choice == Cancel)
            yield break;
        // Takes free rewards first. The other rewards cost items, which may be among the free ones.
        var gain = new AchievementGain();
        yield return TakeWaiting(isPriced: false);
        if (choice == Yes)
        {
            var canPay = false;
            yield return GetOpeningItems(hasAll => canPay = hasAll, priced);
            if (canPay)
                yield return TakeWaiting(isPriced: true);
        }
        if (gain.hasAny)
        {
            UISoundManager.PlaySound(UISoundManager.SoundType.LoginBonus);
            lesson?.LeadOut();
            GameSystem.inst.tutorialFlowManager.MarkLearned(TutorialActionElement.ActionType.AchieveAutoReceive);
            yield return Tell(gain);
            ShortCutManager.m_inst?.StartTask(ShortCutManager.m_inst.AllItemShortCutUpdate());
        }
        if (gain.hasRefused)
            yield return OkDialogWithList.Create(null, StringTable.GetStringTable(AchievementMenuUI6), "", gain.RefusalText());
        dest(gain.hasAny);

        IEnumerator TakeWaiting(bool isPriced) => CommonUtilBase.WhileConnecting(StartTask(
            Take(gain, gainWaitAchieveInfos.Where(info => info.hasGainWaitReward && info.element.rewardNeedCost == isPriced))));
    }

    // If the rewards include tickets for a draw, the player is offered to go to that draw in the shop, except during a lesson.
    IEnumerator Tell(AchievementGain gain)
    {
        var title = StringTable.GetStringTable(AchievementCategoryUI18);
        if (lesson is not null || gain.draw is not { } draw || !ShopNews.IsOpen)
        {
            yield return TutorialTaskAbstract.SetFocus(lesson, OkDialog.Create(null, title, $"{gain}"), null);
            yield break;
        }
        var isGoing = false;
        var offer = YesNoDialog.Create(yes => isGoing = yes, title, $"{gain}", StringTable.GetStringTable(PickupEventUI8), StringTable.GetStringTable(FriendApplyUI8));
        // The press that closes all other rewards does not lead into the shop.
        offer.beginsOnNo = true;
        yield return offer;
        if (isGoing)
            yield return PaidShop.PaidShopManager.Visit(frameWindowController, PaidShopCategory.Pickup, draw);
    }

    IEnumerator Take(AchievementGain gain, IEnumerable<AchievementInfo> waiting)
    {
        foreach (var info in waiting)
        {
            var element = info.element;
            var reply = new AchieveGainResponsePacket { result = ServerApiResult.GAMEAPIRESULT_FAIL };
            yield return CommonApi.AchieveGainStart(answer => reply = answer, element.achive_no);
            if (reply.result != ServerApiResult.GAMEAPIRESULT_OK)
            {
                gain.Refuse(element, reply);
                continue;
            }
            gain.Add(element, reply.gainInventoryType);
            foreach (var item in element.rewardItems.Where(item => item.item_no > 0))
                GameSystem.inst.questData.UpdateCollectDiff(item.item_no, item.item_num);
            achieveData.ReceiptReward(info);
            InformTextWindow.ShowText($"<color=yellow>{element.name}</color>");
        }
    }

    // Asks which rewards to take: "Yes" takes all of them, "No" only the free ones.
    IEnumerator AskForRewards(Action<YesNoCancelDialog.Result> dest, int count, AchievementInfo[] priced)
    {
        var prices = string.Concat(priced.Select(info =>
            $"\n\n{info.element.name.ToFlatText(nonBreak: true)}\n{StringTable.GetStringTable(AchievementMenuUI31)}: {PriceOf(info)}"));
        var isOnlyOne = priced.Length == 1 && count == 1;
        if (priced.Length > 0 && !isOnlyOne && achieveData.enablePaidAchieveReward)
            yield return TutorialTaskAbstract.SetFocus(lesson, YesNoCancelDialog.Create(dest, StringTable.GetStringTable(AchievementCategoryUI35) + prices), No, null);
        else
            yield return TutorialTaskAbstract.SetFocus(lesson, YesNoDialog.Create(yes => dest(!yes ? Cancel : isOnlyOne ? Yes : No),
                StringTable.GetStringTable(AchievementMenuUI30) + (isOnlyOne ? prices : ""), Tint), isYes: true, null);
    }

    static IEnumerator GetOpeningItems(Action<bool> dest, AchievementInfo[] priced) => WebItemBuyAndReceiveControl.Create(items => dest(items.Length > 0),
        ProductSituationCodeType.quest_open,
        priced.Select(PriceOf).GroupBy(price => price.itemElement!).ToDictionary(prices => prices.Key, prices => prices.Sum(price => price.count)),
        StringTable.GetStringTable(AchievementMenuUI26), withGarage: true);

    static ItemCountPair PriceOf(AchievementInfo info) => new(info.element.forceClearItemNo, info.element.forceClearItemAmount);
}
