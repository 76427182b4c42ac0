using System.Collections;
using System.Runtime.CompilerServices;
using Morvik.Context.PlayerPrefsService;
using static TutorialActionElement;

/// <summary>Says something, once.</summary>
public sealed class WordingsTalkTextTutorialTask(TutorialActionElement element) : TutorialTaskAbstract(element)
{
    [ModuleInitializer]
    internal static void Register() => TutorialFlowManager.AddLesson(ActionType.WordingsTalk, element => new WordingsTalkTextTutorialTask(element));

    protected override IEnumerator Teach()
    {
        var text = ((WordingsTalkAction)actionElement.action!).text;
        // The person spoken to waits for it; everything else comes first.
        if (actionElement.trigger is not NpcTalkTrigger)
            yield return new Until(() => Manager.HasThePlayer);
        // Meanwhile the player may have found it out.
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
