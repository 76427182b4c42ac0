using System.Collections;
using System.Runtime.CompilerServices;
using Morvik.Context.PlayerPrefsService;
using static TutorialActionElement;

/// <summary>A tutorial lesson that only shows a text, once.</summary>
public sealed class WordingsTalkTextTutorialTask(TutorialActionElement element) : TutorialTaskAbstract(element)
{
    [ModuleInitializer]
    internal static void Register() => TutorialFlowManager.AddLesson(ActionType.WordingsTalk, element => new WordingsTalkTextTutorialTask(element));

    protected override IEnumerator Teach()
    {
        var text = ((WordingsTalkAction)actionElement.action!).text;
        // If the text belongs to a conversation, show it during the conversation. Otherwise wait until the player is free.
        if (actionElement.trigger is not NpcTalkTrigger)
            yield return new Until(() => Manager.HasThePlayer);
        // The player may already have found out what the text explains.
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
