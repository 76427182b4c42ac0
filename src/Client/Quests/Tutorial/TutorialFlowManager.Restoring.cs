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
        // If a conversation with an NPC has triggered the lesson, repeat the conversation.
        if (interrupted.trigger is NpcTalkTrigger trigger)
            StartTask(TalkAgain(trigger.npcNo));
        else if (HasHappened(interrupted.trigger))
            StartTutorial(interrupted);
    }

    static IEnumerator TalkAgain(int npcNo)
    {
        yield return LookAround();
        SceneManager.npcManager.Find(npc => npc.NpcElement.npcNo == npcNo && npc.IsForceDisp)?.ExecNPCTap();
    }
}
