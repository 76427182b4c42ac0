using static TutorialActionElement;

// Starts tutorial lessons when their triggers occur. If several lessons have the same trigger, only the first one in the table is started.
public partial class TutorialFlowManager
{
    public void NotifyNpcTalk(NPCElement npc) => Notify<NpcTalkTrigger>(trigger => trigger.npcNo == npc.npcNo);
    public void NotifyQuestAccept(int questNo) => Notify<QuestAcceptTrigger>(trigger => trigger.questNo == questNo);
    public void NotifyQuestReport(int questNo) => Notify<QuestReportTrigger>(trigger => trigger.questNo == questNo);
    public void NotifyAchieveClear(int achieveNo) => Notify<AchieveClearTrigger>(trigger => trigger.achieveNo == achieveNo);
    public void NotifyTutorialEnd(int tutorialNo) => Notify<TutorialEndTrigger>(trigger => trigger.tutorialNo == tutorialNo);

    void Notify<T>(Predicate<T> isMeant) where T : Trigger
    {
        if (Tables.tutorialActionData.Find(lesson => lesson.trigger is T trigger && isMeant(trigger)) is { } found)
            StartTutorial(found);
    }
}
