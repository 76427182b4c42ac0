using static TutorialTaskAbstract;

namespace GELM.Quest;

// Shows a newcomer how to take and report a quest, and the way out.
public sealed partial class QuestContentViewController
{
    const int EnoughReports = 2;

    protected override void OnDestroy()
    {
        Running<QuestAcceptTutorialTask>()?.SetStep(BaseStep.EndTutorial);
        base.OnDestroy();
    }

    void Guide()
    {
        if (Running<QuestAcceptTutorialTask>() is not { } lesson)
            return;
        var window = frameWindowController.frameWindow;
        var detail = contentView.detailView;
        // With all that was asked for in the bag, there is no need to come back for it.
        var isDone = npcElement is not null && selectedQuestInfo is { acceptStatus: AcceptStatus.Accept } taken && META.CanReport(taken, npcElement);
        if (lesson.CheckStep(BaseStep.ToClose) && !isDone)
        {
            // With something left to choose from, players find the way out alone.
            if (currentGroupedInfoList.Exists(HasWork))
                lesson.SetUnFocus();
            else
                lesson.SetCloseFocus(frameWindowController, null);
        }
        else if (detail.questButton is { } button)
            lesson.SetFocus(window, button, null);
        else if (currentGroupedInfoList.FindIndex(HasWork) is >= 0 and var group && group != selectedGroupIndex)
            lesson.SetFocus(window, contentView.groupListViewController.CellOf(group), null);
    }

    static void NoteAccepted()
    {
        if (Running<QuestAcceptTutorialTask>() is not { } lesson)
            return;
        if (questData.questInfoList.Count(quest => quest.isClear) >= EnoughReports)
            lesson.MarkFinishedTutorial();
        lesson.SetStep(BaseStep.ToClose);
    }

    // What can be reported or taken on here.
    bool HasWork(QuestGroup group) => npcElement is not null && !META.CheckReportedGroup(group.key)
        && group.quests.Any(quest => quest.acceptStatus == AcceptStatus.Accept
            ? META.CanReport(quest, npcElement)
            : META.CheckCanAcceptCondition(quest, npcElement) == META.QuestCondition.None);
}
