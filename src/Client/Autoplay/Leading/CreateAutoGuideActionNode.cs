using System.Runtime.CompilerServices;
using GELM.Quest;
using static StringTable.TableData;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>
/// Decides what the character does next: work on the quest that the player tracks, or else on the next step of the guide line (the game's
/// directions for players).
/// </summary>
public sealed class CreateAutoGuideActionNode : IActionNode
{
    /// <summary>
    /// Seconds to wait before the character hunts only for experience, because messages from the server may still bring new quests.
    /// </summary>
    const double Patience = 2;

    /// <summary>Quests are worth doing if they are at most this many levels below the character's level.</summary>
    const int LevelsBelow = 4;

    /// <summary>
    /// Quest, step, progress and experience at the latest attempt. If they are the same at the next attempt, auto-play is making no
    /// progress.
    /// </summary>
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
        // If the player has entered a dungeon or a battle, stay there. Any other task would lead the character out again.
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
    /// Creates the graph for reporting a completed quest to an NPC on the current map. The player still tracks the same quest as before.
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

        // A quest can only be reported after it was accepted, even if the player already has the items. The NPC who receives the report may
        // not be the one who gave the quest.
        static bool IsToBeToldHere(QuestInfo quest) => quest is { acceptStatus: AcceptStatus.Accept, isWaitReport: true } && IsToBeDone(quest) && IsFromHere(quest);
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
            // If auto-play has already led the player to this NPC once, new quests for the current level come first, and those of NPCs on the
            // same map. An NPC whom the player has not visited yet has priority.
            if (!IsNews(quest) && Runner.HasEverHandedOver(AutoGuideUtils.FindWhomToMeet(quest))
                && CreateNodeByOther(next => IsNews(next) && IsToBeDone(next) || IsAtHand(next)) is { } news)
                return news;
            if (!Runner.HasHandedOver(AutoGuideUtils.FindWhomToMeet(quest)))
                return AutoGuideNodePresets.CreateForThePlayer(quest);
            // Show the quest on the screen until the player completes it.
            Runner.GiveUp(quest);
            return null;
        }
        var step = Guide.FindStep(quest.element.questId);
        // Skip a quest that auto-play has given up, because it would fail again in the same way.
        var isRefused = Runner.HasGivenUpOn(quest);
        if (!isRefused && MayTry(quest.element.questId, step?.guideID ?? 0, quest.progressTotalCount)
            && (step is null ? AutoGuideNodePresets.CreateFromQuest(quest) : AutoGuideNodePresets.CreateFromGuideline(step)) is { } leg)
            return leg;
        if (!isRefused)
        {
            isSwitchQuest = true;
            InformTextWindow.ShowText(HandOverActionNode.TextFor(quest));
        }
        // Stop tracking this quest, because another one may be easier.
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
    /// If the next step of the guide line requires a higher level, the character first does other quests near its level, because they are
    /// more fun than hunting.
    /// </summary>
    IActionNode? CreateNodeWhileItGrows() => GuidelineManager.FindTooEarly(Guide.processingGuideLine) is null ? null
        : CreateNodeForThePlayer() ?? CreateNodeByOther(HelpsToGrow);

    /// <summary>
    /// Creates the graph for leading the player to an NPC with whom only the player can complete a quest. Leads to each of these NPCs only
    /// once.
    /// </summary>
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
    /// Creates the graph for another suitable quest. Quests that can be completed only once come first; among them, those that lead to a
    /// new map. Quests in rooms are left to the player.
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

    /// <summary>Hunts monsters for experience if there is nothing else to do, because the next level may unlock new quests.</summary>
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

    static bool IsAtHand(QuestInfo quest) => quest.element.repeatType == QuestElement.RepeatType.Normal && IsFromHere(quest) && HelpsToGrow(quest);

    static bool IsFromHere(QuestInfo quest) =>
        GlobalResources.instance.npcData.FindListener(quest.element.shopNo, quest.element.acceptNpc)?.fieldNo == SceneManager.inst.currentField?.field_no;

    static bool HelpsToGrow(QuestInfo quest) =>
        IsToBeDone(quest) && quest.element.showLvRange.minValue >= PlayerController.inst.playerStatus.level - LevelsBelow && !AutoGuideUtils.IsTooStrong(quest);

    static bool IsToBeDone(QuestInfo quest) => quest is { isClear: false, element.enableTrackProgress: true } && (quest.isWaitReport || !quest.element.isTargetSpDefeat)
        && !quest.isWithheld && !Runner.HasGivenUpOn(quest) && !AutoGuideUtils.IsLeftToThePlayer(quest) && Guide.FindStep(quest.element.questId) is not null
        && (quest.acceptStatus == AcceptStatus.Accept || (META.CheckCanAcceptCondition(quest, null) & ~META.QuestCondition.NotMachShopNo) == META.QuestCondition.None);

    /// <summary>
    /// Whether to attempt a task: something has changed since the latest attempt, or there were only a few attempts so far.
    /// </summary>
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
