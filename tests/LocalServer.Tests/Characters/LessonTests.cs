/*
 * Tests tutorial progress in three ways: saving finished lessons, the check that tells whether an
 * account has cleared the tutorial, and the lesson table itself. The first two talk to the server
 * through a Peer, while the last reads the loaded tables directly.
 */
using static TutorialActionElement;

namespace LocalServer;

public sealed class LessonTests : TownTest
{
    [Fact]
    public void FinishedTutorialLessonsAreSavedWithCharacter()
    {
        Assert.Equal("", Peer.Ask("GetLessons"));
        // Lesson 2 is sent twice and 999 is not a usable lesson, so "0 2" below shows that
        // duplicates are stored once and 999 is dropped.
        foreach (var lesson in (int[])[0, 2, 2, 999])
            Peer.Send(new CommandRequestPacket("FinishLesson", lesson));
        // The answer is ignored. The round trip gives the server the chance to handle the sent
        // lessons before the crash.
        Peer.Ask("GetLessons");
        Crash();
        Assert.Equal("0 2", Peer.Ask("GetLessons"));
    }

    [Fact]
    public void AccountWithCharacterMayCreateMoreCharacters()
    {
        using var newcomer = Peer.SignedIn(running);
        Assert.False(newcomer.Ask<TutorialClearCheckResponsePacket>(new TutorialClearCheckRequestPacket()).result);
        newcomer.Create("Fern");
        Assert.True(newcomer.Ask<TutorialClearCheckResponsePacket>(new TutorialClearCheckRequestPacket()).result);
    }

    [Fact]
    public void EveryTutorialLessonHasValidTriggerAndText()
    {
        var tables = Server.Tables;
        // Assert.All passes on an empty list, so an empty table must fail here.
        Assert.NotEmpty(tables.tutorialActionData.elements);
        Assert.All(tables.tutorialActionData.elements, lesson =>
        {
            // A trigger counts as valid if the record it names exists. Trigger types without a
            // case fall through to false, so a new type needs its own line here.
            Assert.True(lesson.trigger switch
            {
                NpcTalkTrigger trigger => tables.npcData.Find(trigger.npcNo) is not null,
                QuestAcceptTrigger trigger => tables.questData.Find(trigger.questNo) is not null,
                QuestReportTrigger trigger => tables.questData.Find(trigger.questNo) is not null,
                AchieveClearTrigger trigger => tables.achievementData.Find(trigger.achieveNo) is not null,
                FieldInTrigger trigger => tables.fieldData.Find(trigger.fieldNo) is not null,
                AreaInTrigger trigger => tables.fieldData.Find(trigger.fieldNo) is not null,
                TutorialEndTrigger trigger => tables.tutorialActionData.Find(trigger.tutorialNo) is not null,
                _ => false,
            }, $"Nothing starts lesson {lesson.id}.");
            Assert.False(lesson.action is WordingsTalkAction { isKnown: false }, $"Lesson {lesson.id} has no text.");
        });
    }
}
