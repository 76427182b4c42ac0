using System.Runtime.CompilerServices;
using GELM.Quest;
using static StringTable.TableData;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Decides on the character's next errand: its followed quest, or else the next step of its chapter.</summary>
public sealed class CreateAutoGuideActionNode : IActionNode
{
    /// <summary>
    /// Seconds to wait before the character only hunts for experience. Messages from the server may still bring new tasks.
    /// </summary>
    const double Patience = 2;

    /// <summary>Number of levels below the character's own down to which quests are worth doing.</summary>
    const int LevelsBelow = 4;

    /// <summary>Last errand, by which repeated tries without any progress are recognised.</summary>
    (int Quest, int Step, int Progress, long Experience) lastTry;
    int vainTries;
    double end;
    bool isSwitchQuest;
    int fetchedQuestId;

    public bool isFinish => nextNode is not null;
    public IActionNode? nextNode { get; set; }

    static AutoGuidePlayerController Runner => PlayerController.inst.autoGuideController;
    static GELM.Quest.QuestData Quests => GameSystem.inst.questData;
    static GuidelineManager Guide => GameSystem.inst.guideLineManager;

    public void OnStart()
    {
        nextNode = null;
        isSwitchQuest = false;
        end = Clock.Now + Patience;
    }

    public void OnUpdate()
    {
        // Rooms other than those of quests were entered by the player, and an errand would lead the character out again.
        if (!AutoGuideUtils.isFieldValid || GameSystem.inst.dungeonController is not (null or QuestRoomController))
            return;
        fetchedQuestId = 0;
        nextNode = AutoGuideNodePresets.CreateForQuestMap() ?? CreateNodeForTea() ?? CreateNodeForReport() ?? CreateNodeByQuest() ?? CreateNodeWhileItGrows()
            ?? CreateNodeByGuideLine() ?? CreateNodeForThePlayer() ?? CreateNodeByOther(IsToBeDone);
        if (nextNode is null && Clock.Now > end)
            nextNode = Grow();
    }

    public void OnFinish()
    {
        Guide.Fetch(fetchedQuestId);
        if (isSwitchQuest)
            InformTextWindow.ShowText(StringTable.GetStringTable(AutoGuideUI6));
    }

    static IActionNode? CreateNodeForTea() => BuyTeaActionNode.FindSeller() is { } seller ? AutoGuideNodePresets.CreateForTea(seller) : null;

    /// <summary>
    /// Reports finished quests to people in the current field first. The quest that the player follows stays on the screen.
    /// </summary>
    IActionNode? CreateNodeForReport()
    {
        while (Quests.questInfoList.Find(IsToBeToldHere) is { } quest)
        {
            if (MayTry(quest.element.questId, 0, quest.progressTotalCount) && AutoGuideNodePresets.CreateFromQuest(quest) is { } leg)
                return leg;
            Runner.GiveUp(quest);
        }
        return null;

        // Items in the bag count only for quests that were taken on. The report may go to another person than the one who gave the quest.
        static bool IsToBeToldHere(QuestInfo quest) => quest is { acceptStatus: AcceptStatus.Accept, isWaitReport: true } && IsToBeDone(quest)
            && GlobalResources.instance.npcData.FindListener(quest.element.shopNo, quest.element.acceptNpc)?.fieldNo == SceneManager.inst.currentField?.field_no;
    }

    IActionNode? CreateNodeByQuest()
    {
        if (Quests.trackingQuestInfo is null && !Runner.HasGivenUp)
            Quests.AutoSelectTrackingQuest();
        if (Quests.trackingQuestInfo is not { } quest)
            return null;
        if (quest.isWithheld)
        {
            InformTextWindow.ShowText(string.Join('\n', quest.LockedTexts));
            return new StopActionNode();
        }
        if (AutoGuideUtils.IsTooStrong(quest) && CreateNodeByOther(HelpsToGrow) is { } other)
            return other;
        if (AutoGuideUtils.IsLeftToThePlayer(quest))
        {
            // New quests of this level come before a person to whom the player was already led once. A person whom the player has not met
            // yet comes first.
            if (!IsNews(quest) && Runner.HasEverHandedOver(AutoGuideUtils.FindWhomToMeet(quest)) && CreateNodeByOther(next => IsNews(next) && IsToBeDone(next)) is { } news)
                return news;
            if (!Runner.HasHandedOver(AutoGuideUtils.FindWhomToMeet(quest)))
                return AutoGuideNodePresets.CreateForThePlayer(quest);
            // The quest is shown on the screen until the player does it.
            Runner.GiveUp(quest);
            return null;
        }
        var step = Guide.FindStep(quest.element.questId);
        // A quest that auto-play has given up would fail again in the same way.
        var isRefused = Runner.HasGivenUpOn(quest);
        if (!isRefused && MayTry(quest.element.questId, step?.guideID ?? 0, quest.progressTotalCount)
            && (step is null ? AutoGuideNodePresets.CreateFromQuest(quest) : AutoGuideNodePresets.CreateFromGuideline(step)) is { } leg)
            return leg;
        if (!isRefused)
        {
            isSwitchQuest = true;
            InformTextWindow.ShowText(HandOverActionNode.TextFor(quest));
        }
        // Another quest may be easier, so this one is no longer followed.
        Runner.GiveUp(quest);
        Quests.SetTrackingQuest(null);
        return null;
    }

    IActionNode? CreateNodeByGuideLine()
    {
        if (Guide.processingGuideLine is not { } step
            || Quests.questInfoList.Exists(quest => step.CheckConditionId(quest.element.questId)
                && (Runner.HasGivenUpOn(quest) || AutoGuideUtils.IsForSeveral(quest) || AutoGuideUtils.IsLeftToThePlayer(quest))))
            return null;
        return MayTry(0, step.guideID, 0) ? AutoGuideNodePresets.CreateFromGuideline(step) : null;
    }

    /// <summary>
    /// While the next chapter needs a higher level, quests for about the character's own level come before mere hunting, which is less fun.
    /// </summary>
    IActionNode? CreateNodeWhileItGrows() => GuidelineManager.FindTooEarly(Guide.processingGuideLine) is null ? null
        : CreateNodeForThePlayer() ?? CreateNodeByOther(HelpsToGrow);

    /// <summary>Leads the player once to each person whom only the player can meet.</summary>
    static IActionNode? CreateNodeForThePlayer()
    {
        var errand = Quests.questInfoList.Find(quest =>
            AutoGuideUtils.IsLeftToThePlayer(quest) && !Runner.HasEverHandedOver(AutoGuideUtils.FindWhomToMeet(quest)));
        if (errand is null)
            return null;
        Quests.SetTrackingQuest(errand);
        return AutoGuideNodePresets.CreateForThePlayer(errand);
    }

    /// <summary>
    /// Creates the graph for any other quest that fits. Quests that can be done only once come first, and among them those that lead to a
    /// new place. Quests in rooms are left to the player.
    /// </summary>
    IActionNode? CreateNodeByOther(Func<QuestInfo, bool> isFitting)
    {
        while (Quests.questInfoList.Where(isFitting).MinBy(Order) is { } quest)
        {
            Quests.SetTrackingQuest(quest);
            var step = Guide.FindStep(quest.element.questId)!;
            if (MayTry(quest.element.questId, step.guideID, quest.progressTotalCount) && AutoGuideNodePresets.CreateFromGuideline(step) is { } leg)
            {
                if (quest.acceptStatus != AcceptStatus.Accept)
                    fetchedQuestId = quest.element.questId;
                return leg;
            }
            Runner.GiveUp(quest);
        }
        return null;

        static (bool, bool) Order(QuestInfo quest) => (quest.element.repeatType != QuestElement.RepeatType.Normal, !AutoGuideUtils.LeadsToNewPlace(quest));
    }

    /// <summary>Hunts for experience when nothing else is left, since the next level may bring new quests.</summary>
    static IActionNode? Grow()
    {
        if (AutoGuideNodePresets.CreateToGrow() is not { } leg)
        {
            Runner.StopNodeForced();
            return null;
        }
        if (!Runner.IsGrowing)
            InformTextWindow.ShowText(PlayerController.inst.IsLevelMax ? StringTable.GuideHuntsForGold : StringTable.GuideHuntsOn);
        Runner.Grow();
        AutoGuideUtils.FollowWhatIsLeft();
        return leg;
    }

    static bool IsNews(QuestInfo quest) =>
        quest.element.repeatType == QuestElement.RepeatType.Normal && quest.element.showLvRange.minValue == PlayerController.inst.playerStatus.level;

    static bool HelpsToGrow(QuestInfo quest) =>
        IsToBeDone(quest) && quest.element.showLvRange.minValue >= PlayerController.inst.playerStatus.level - LevelsBelow && !AutoGuideUtils.IsTooStrong(quest);

    static bool IsToBeDone(QuestInfo quest) => quest is { isClear: false, element.enableTrackProgress: true } && (quest.isWaitReport || !quest.element.isTargetSpDefeat)
        && !quest.isWithheld && !Runner.HasGivenUpOn(quest) && !AutoGuideUtils.IsLeftToThePlayer(quest) && Guide.FindStep(quest.element.questId) is not null
        && (quest.acceptStatus == AcceptStatus.Accept || (META.CheckCanAcceptCondition(quest, null) & ~META.QuestCondition.NotMachShopNo) == META.QuestCondition.None);

    /// <summary>Whether an errand may be tried: something has changed since the last try, or there were only a few.</summary>
    bool MayTry(int quest, int step, int progress)
    {
        var next = (quest, step, progress, PlayerController.inst.playerStatus.experience);
        vainTries = next == lastTry ? vainTries + 1 : 0;
        lastTry = next;
        return vainTries < GlobalResources.instance.constData.autoGuideGuidelineRetryMax;
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("AutoGuideAndQuest", () => new CreateAutoGuideActionNode());
}
