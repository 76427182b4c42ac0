using System.Collections;
using Morvik.Context.PlayerPrefsService;
using static TutorialActionElement;

// After a new login, continues a lesson that was interrupted by logging out, if it still makes sense.
public partial class TutorialFlowManager
{
    public void RestoreTutorial()
    {
        // If a text has already begun, show it to the end.
        if (currentTutorialTask is WordingsTalkTextTutorialTask { actionElement.id: var said } && CharacterConfig.TutorialFinish(said))
            return;
        var interrupted = Tables.tutorialActionData.Find(CharacterConfig.currentTutorial);
        // Restart the lesson from the beginning as soon as the player is free.
        Break();
        if (interrupted is null || CharacterConfig.TutorialFinish(interrupted.id))
            return;
        var quests = GameSystem.inst.questData;
        switch (interrupted.trigger)
        {
            // If a conversation with an NPC has triggered the lesson, repeat the conversation.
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
