using static TutorialTaskAbstract;

namespace GELM.Quest;

// Lesson that shows newcomers how to take on and report a quest, and how to leave the window.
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
        // If the player already has everything for the quest, the lesson shows how to report it at once.
        var isDone = npcElement is not null && selectedQuestInfo is { acceptStatus: AcceptStatus.Accept } taken && META.CanReport(taken, npcElement);
        if (lesson.CheckStep(BaseStep.ToClose) && !isDone)
        {
            // If there are more quests, the lesson does not lead out of the window, so that players can choose.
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

    // Whether any quest of a group can be taken on or reported here. The favourites are left out, because they contain finished quests, and
    // their other quests are listed in another group as well.
    bool HasWork(QuestGroup group) => npcElement is not null && !META.CheckReportedGroup(group.key) && !META.CheckFavoriteGroup(group.key)
        && group.quests.Any(quest => quest.acceptStatus == AcceptStatus.Accept
            ? META.CanReport(quest, npcElement)
            : META.CheckCanAcceptCondition(quest, npcElement) == META.QuestCondition.None);
}
