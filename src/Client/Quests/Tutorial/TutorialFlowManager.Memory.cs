using System.Collections;
using Morvik.Context.PlayerPrefsService;

// Stores finished lessons on the server with the character, so that they are not repeated on another device.
public partial class TutorialFlowManager
{
    const int FirstTalk = 0;

    public IEnumerator LoadFinishedLessons()
    {
        int[]? finished = null;
        yield return CommonApi.GetLessonsStart(lessons => finished = lessons);
        if (finished is null)
            yield break;
        CharacterConfig.tutorialFirstTalk = finished.Contains(FirstTalk);
        foreach (var lesson in Tables.tutorialActionData.elements)
            CharacterConfig.TutorialFinish(lesson.id, finished.Contains(lesson.id));
    }

    static void Remember(int lesson)
    {
        if (lesson == FirstTalk)
            CharacterConfig.tutorialFirstTalk = true;
        else
            CharacterConfig.TutorialFinish(lesson, isFinish: true);
        CommonApi.FinishLesson(lesson);
    }
}
