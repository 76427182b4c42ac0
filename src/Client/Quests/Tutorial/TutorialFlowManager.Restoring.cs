using System.Collections;
using Morvik.Context.PlayerPrefsService;
using static TutorialActionElement;

// A lesson that a login interrupted goes on, where it still makes sense.
public partial class TutorialFlowManager
{
    public void RestoreTutorial()
    {
        // What it has begun to say it says to the end.
        if (currentTutorialTask is WordingsTalkTextTutorialTask { actionElement.id: var said } && CharacterConfig.TutorialFinish(said))
            return;
        var interrupted = Tables.tutorialActionData.Find(CharacterConfig.currentTutorial);
        // It begins anew, and waits until the player is free here.
        Break();
        if (interrupted is null || CharacterConfig.TutorialFinish(interrupted.id))
            return;
        var quests = GameSystem.inst.questData;
        switch (interrupted.trigger)
        {
            // The talk starts the lesson again.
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
