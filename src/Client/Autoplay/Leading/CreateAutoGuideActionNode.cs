using System.Runtime.CompilerServices;
using GELM.Quest;
using static StringTable.TableData;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Decides what the character does next: its followed quest, or else the next step of its chapter.</summary>
public sealed class CreateAutoGuideActionNode : IActionNode
{
    /// <summary>News of the server may still change what there is to do.</summary>
    const double Patience = 2;

    /// <summary>What is further below the own level brings next to nothing.</summary>
    const int LevelsBelow = 4;

    /// <summary>What was tried last, and how often nothing came of it.</summary>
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
        // Into all other rooms the player has gone himself, and an errand would lead him out again.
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

    /// <summary>Whoever stands in this field hears at once of what is done for him. What the player follows stays on the screen.</summary>
    IActionNode? CreateNodeForReport()
    {
        while (Quests.questInfoList.Find(IsToBeToldHere) is { } quest)
        {
            if (MayTry(quest.element.questId, 0, quest.progressTotalCount) && AutoGuideNodePresets.CreateFromQuest(quest) is { } leg)
                return leg;
            Runner.GiveUp(quest);
        }
        return null;

        // Things in the bag do not count before somebody has asked for them, and who hears of them may be somebody else.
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
            // What a level has opened was announced a moment ago. A friend whom the player has not met yet comes first.
            if (!IsNews(quest) && Runner.HasEverHandedOver(AutoGuideUtils.FindWhomToMeet(quest)) && CreateNodeByOther(next => IsNews(next) && IsToBeDone(next)) is { } news)
                return news;
            if (!Runner.HasHandedOver(AutoGuideUtils.FindWhomToMeet(quest)))
                return AutoGuideNodePresets.CreateForThePlayer(quest);
            // It stands on the screen until the player gets to it.
            Runner.GiveUp(quest);
            return null;
        }
        var step = Guide.FindStep(quest.element.questId);
        // Whoever has refused it would do so again.
        var isRefused = Runner.HasGivenUpOn(quest);
        if (!isRefused && MayTry(quest.element.questId, step?.guideID ?? 0, quest.progressTotalCount)
            && (step is null ? AutoGuideNodePresets.CreateFromQuest(quest) : AutoGuideNodePresets.CreateFromGuideline(step)) is { } leg)
            return leg;
        if (!isRefused)
        {
            isSwitchQuest = true;
            InformTextWindow.ShowText(HandOverActionNode.TextFor(quest));
        }
        // Another quest may be easier.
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

    /// <summary>Where the chapter wants a higher level, favours of about the own level are more fun than the same monsters again and again.</summary>
    IActionNode? CreateNodeWhileItGrows() => GuidelineManager.FindTooEarly(Guide.processingGuideLine) is null ? null
        : CreateNodeForThePlayer() ?? CreateNodeByOther(HelpsToGrow);

    /// <summary>Once to everybody whom the player has to meet himself.</summary>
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
    /// Whatever else people ask for, where the chapter waits for the player: first what is told only once, and of that what leads to a new place.
    /// Into a room he goes himself.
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

    /// <summary>Where nothing else is left, there may be something new on the next level.</summary>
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

    /// <summary>Whether something has changed since the last tries, or there were few of them.</summary>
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
