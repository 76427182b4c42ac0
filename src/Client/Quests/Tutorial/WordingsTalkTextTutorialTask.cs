using System.Collections;
using System.Runtime.CompilerServices;
using Morvik.Context.PlayerPrefsService;
using static TutorialActionElement;

/// <summary>A lesson that only shows a text, once.</summary>
public sealed class WordingsTalkTextTutorialTask(TutorialActionElement element) : TutorialTaskAbstract(element)
{
    [ModuleInitializer]
    internal static void Register() => TutorialFlowManager.AddLesson(ActionType.WordingsTalk, element => new WordingsTalkTextTutorialTask(element));

    protected override IEnumerator Teach()
    {
        var text = ((WordingsTalkAction)actionElement.action!).text;
        // A text that belongs to a talk is shown during the talk. All others wait until the player is free.
        if (actionElement.trigger is not NpcTalkTrigger)
            yield return new Until(() => Manager.HasThePlayer);
        // The player may have found out the text's content meanwhile.
        if (!CharacterConfig.TutorialFinish(actionElement.id))
        {
            MarkFinishedTutorial();
            yield return TutorialUtil.TalkTextMessage(text);
            if (PlayerController.inst is { isDead: true } || NetManager.inst is not { isLogin: true })
                Manager.BeginAgain();
        }
        SetStep(BaseStep.EndTutorial);
    }
}
