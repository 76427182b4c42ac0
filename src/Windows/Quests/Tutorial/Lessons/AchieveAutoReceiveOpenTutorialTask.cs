using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;
using static TutorialActionElement;

/// <summary>Lesson that receives the rewards of achievements automatically, and uses the items among them that enlarge the bag.</summary>
public sealed class AchieveAutoReceiveOpenTutorialTask(TutorialActionElement element) : TutorialTaskAbstract(element)
{
    [ModuleInitializer]
    internal static void Register() =>
        TutorialFlowManager.AddLesson(ActionType.AchieveAutoReceiveOpen, element => new AchieveAutoReceiveOpenTutorialTask(element));

    protected override IEnumerator Teach()
    {
        yield return new Until(() => Manager.HasThePlayer);
        yield return CommonUtilBase.WhileConnecting(FetchRewards());
        var isLarger = false;
        yield return CommonUtilBase.WhileConnecting(EnlargeBag(() => isLarger = true));
        MarkFinishedTutorial();
        if (isLarger)
            yield return TutorialUtil.TalkTextMessage(StringTable.GetStringTable(TutorialMessage18));
        SetStep(BaseStep.EndTutorial);
    }

    static IEnumerator FetchRewards()
    {
        var deeds = GameSystem.inst.achieveData;
        yield return deeds.ShowAchieveInfoList(_ => { }, isForce: true);
        foreach (var deed in deeds.GainWaitAchievementInfos().Where(deed => !deed.element.rewardNeedCost))
            yield return CommonApi.AchieveGainStart(_ => { }, deed.element.achive_no);
        yield return deeds.ShowAchieveInfoList(_ => { }, isForce: true);
    }

    // A refusal means that this item cannot enlarge the bag any further, so its remaining pieces are not tried.
    static IEnumerator EnlargeBag(System.Action onEnlarged)
    {
        InventoryListResponsePacket.Bag[] things = [];
        yield return CommonApi.GetInventoryItemListStart(reply => things = reply.inBag ?? []);
        foreach (var pile in things.Where(pile => GlobalResources.instance.constData.tutorialAutoUseExtendItemNos.Contains(pile.itemNo)))
        {
            var result = InventoryUseResponsePacket.Result.OK;
            for (var left = pile.itemCount; left > 0 && result == InventoryUseResponsePacket.Result.OK; left--)
            {
                result = InventoryUseResponsePacket.Result.NG;
                yield return CommonApi.InventoryUseStart(answer => result = answer, pile.itemUniqueNo);
                if (result == InventoryUseResponsePacket.Result.OK)
                    onEnlarged();
            }
        }
    }
}
