using System.Runtime.CompilerServices;
using GELM.Quest;
using static StringTable.TableData;

namespace Morvik.AutoGuide.ActionNode;

/// <summary>Decides what the character does next: its followed quest, or else the next step of its chapter.</summary>
public sealed class CreateAutoGuideActionNode : IActionNode
{
    /// <summary>News of the server may still change what there is to do.</summary>
    const double Patience = 2;

    /// <summary>What was tried last, and how often nothing came of it.</summary>
    (int Quest, int Step, int Progress, long Experience) _lastTry;
    int _vainTries;
    double _end;
    bool isSwitchQuest;

    public bool isFinish => nextNode is not null;
    public IActionNode? nextNode { get; set; }

    static AutoGuidePlayerController Runner => PlayerController.inst.autoGuideController;
    static GELM.Quest.QuestData Quests => GameSystem.inst.questData;
    static GuidelineManager Guide => GameSystem.inst.guideLineManager;

    public void OnStart() => (nextNode, isSwitchQuest, _end) = (null, false, Clock.Now + Patience);

    public void OnUpdate()
    {
        if (!AutoGuideUtils.isFieldValid)
            return;
        nextNode = AutoGuideNodePresets.CreateForQuestMap() ?? CreateNodeByQuest() ?? CreateNodeByGuideLine() ?? CreateNodeByOther();
        if (nextNode is null && Clock.Now > _end)
            Runner.StopNodeForced();
    }

    public void OnFinish()
    {
        if (isSwitchQuest)
            InformTextWindow.ShowText(StringTable.GetStringTable(AutoGuideUI6));
    }

    IActionNode? CreateNodeByQuest()
    {
        if (Quests.trackingQuestInfo is null && !Runner.HasGivenUp)
            Quests.AutoSelectTrackingQuest();
        if (Quests.trackingQuestInfo is not { } quest)
            return null;
        var step = Guide.FindStep(quest.element.questId);
        if (!IsLeftToThePlayer(quest) && MayTry(quest.element.questId, step?.guideID ?? 0, quest.progressTotalCount)
            && (step is null ? AutoGuideNodePresets.CreateFromQuest(quest) : AutoGuideNodePresets.CreateFromGuideline(step)) is { } leg)
            return leg;
        // Another quest may be easier.
        Runner.GiveUp(quest);
        isSwitchQuest = true;
        InformTextWindow.ShowText(StringTable.GetStringTable(AutoGuideUI5));
        Quests.SetTrackingQuest(null);
        return null;
    }

    IActionNode? CreateNodeByGuideLine() => Guide.processingGuideLine is { } step && !Quests.questInfoList.Exists(quest => Runner.HasGivenUpOn(quest) && step.CheckConditionId(quest.element.questId))
        && MayTry(0, step.guideID, 0) ? AutoGuideNodePresets.CreateFromGuideline(step) : null;

    // Whom to take along, or whom to greet, nobody chooses for him. The way to a place is the same for everybody.
    static bool IsLeftToThePlayer(QuestInfo quest) =>
        quest is { acceptStatus: AcceptStatus.Accept, isWaitReport: false, element.targetType: QuestElement.TargetType.Achieve }
        && Guide.FindStep(quest.element.questId)?.targetInfo.type != GuideLineElement.TargetType.PortalTrans;

    /// <summary>Whatever else people ask for, where the chapter waits for the player: first what is told only once. Into a room he goes himself.</summary>
    IActionNode? CreateNodeByOther()
    {
        while (Quests.questInfoList.Where(IsToBeDone).MinBy(quest => quest.element.repeatType != QuestElement.RepeatType.Normal) is { } quest)
        {
            Quests.SetTrackingQuest(quest);
            var step = Guide.FindStep(quest.element.questId)!;
            if (MayTry(quest.element.questId, step.guideID, quest.progressTotalCount) && AutoGuideNodePresets.CreateFromGuideline(step) is { } leg)
                return leg;
            Runner.GiveUp(quest);
        }
        return null;
    }

    static bool IsToBeDone(QuestInfo quest) => quest is { isClear: false, element: { enableTrackProgress: true, isTargetSpDefeat: false } }
        && !Runner.HasGivenUpOn(quest) && !IsLeftToThePlayer(quest) && Guide.FindStep(quest.element.questId) is not null
        && (quest.acceptStatus == AcceptStatus.Accept || (META.CheckCanAcceptCondition(quest, null) & ~META.QuestCondition.NotMachShopNo) == META.QuestCondition.None);

    /// <summary>Whether something has changed since the last tries, or there were few of them.</summary>
    bool MayTry(int quest, int step, int progress)
    {
        var next = (quest, step, progress, PlayerController.inst.playerStatus.experience);
        _vainTries = next == _lastTry ? _vainTries + 1 : 0;
        _lastTry = next;
        return _vainTries < GlobalResources.instance.constData.GetValue("AutoGuideGuidelineRetryMax", 3);
    }

    [ModuleInitializer]
    internal static void Register() => ActionNodeType.Add("AutoGuideAndQuest", () => new CreateAutoGuideActionNode());
}
