using System.Collections;
using Morvik.Context.PlayerPrefsService;
using static TutorialActionElement;

// Continues a lesson that a new login has interrupted, if it still makes sense.
public partial class TutorialFlowManager
{
    public void RestoreTutorial()
    {
        // A text that has already begun is shown to the end.
        if (currentTutorialTask is WordingsTalkTextTutorialTask { actionElement.id: var said } && CharacterConfig.TutorialFinish(said))
            return;
        var interrupted = Tables.tutorialActionData.Find(CharacterConfig.currentTutorial);
        // The lesson starts from the beginning, as soon as the player is free.
        Break();
        if (interrupted is null || CharacterConfig.TutorialFinish(interrupted.id))
            return;
        var quests = GameSystem.inst.questData;
        switch (interrupted.trigger)
        {
            // A lesson that began with a talk is restarted by repeating the talk.
            case NpcTalkTrigger trigger:
                StartTask(TalkAgain(trigger.npcNo));
                break;
            case TutorialEndTrigger trigger when CharacterConfig.TutorialFinish(trigger.tutorialNo):
            case QuestAcceptTrigger accepted when !quests.CheckQuestNoAccept(accepted.questNo):
            case QuestReportTrigger reported when quests.CheckQuestClear(reported.questNo):
                StartTutorial(interrupted);
                break;
        }
    }

    static IEnumerator TalkAgain(int npcNo)
    {
        yield return LookAround();
        SceneManager.npcManager.Find(npc => npc.NpcElement.npcNo == npcNo && npc.IsForceDisp)?.ExecNPCTap();
    }
}
