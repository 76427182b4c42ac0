using System.Collections;
using Morvik.Context.PlayerPrefsService;
using static TutorialActionElement;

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

    /// <summary>Marks the running lesson as learned, even if the player does not complete its last steps.</summary>
    public void MarkFinishedTutorial()
    {
        if (currentTutorialTask is { actionElement: var lesson })
            Remember(lesson);
    }

    /// <summary>Marks all lessons of one type as learned, because the player has already done what they teach.</summary>
    public void MarkLearned(ActionType kind) => Tables.tutorialActionData.FindAll(lesson => lesson.actionType == kind).ForEach(Remember);

    /// <summary>Marks a text as known, because the player has already found out what it explains.</summary>
    public void MarkKnown(StringTable.TableData text) =>
        Tables.tutorialActionData.FindAll(lesson => lesson.action is WordingsTalkAction words && words.key == $"{text}").ForEach(Remember);

    static void Remember(TutorialActionElement lesson)
    {
        if (CharacterConfig.TutorialFinish(lesson.id))
            return;
        CharacterConfig.TutorialFinish(lesson.id, isFinish: true);
        CommonApi.FinishLesson(lesson.id);
    }
}
