using System.Collections;
using System.Runtime.CompilerServices;
using Morvik.Context.PlayerPrefsService;
using static TutorialActionElement;

/// <summary>Says something, once.</summary>
public sealed class WordingsTalkTextTutorialTask(TutorialActionElement element) : TutorialTaskAbstract(element)
{
    /// <summary>For so many seconds the player may read what has just happened.</summary>
    const double Patience = 6;

    static bool IsTelling => InformTextWindow.isTelling || InformTextWindow.hasNews || TweenMessageManager.IsBusy;

    [ModuleInitializer]
    internal static void Register() => TutorialFlowManager.AddLesson(ActionType.WordingsTalk, element => new WordingsTalkTextTutorialTask(element));

    protected override IEnumerator Teach()
    {
        var text = ((WordingsTalkAction)actionElement.action!).text;
        // The person spoken to waits for it; everything else comes first.
        if (actionElement.trigger is not NpcTalkTrigger)
        {
            yield return new Until(() => Manager.HasThePlayer);
            var end = Clock.Now + Patience;
            yield return new Until(() => Manager.HasThePlayer && (!IsTelling || Clock.Now > end));
        }
        // Meanwhile the player may have found it out.
        if (!CharacterConfig.TutorialFinish(actionElement.id))
        {
            MarkFinishedTutorial();
            yield return TutorialUtil.TalkTextMessage(text);
        }
        SetStep(BaseStep.EndTutorial);
    }
}
