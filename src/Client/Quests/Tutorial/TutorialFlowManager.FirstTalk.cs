using System.Collections;
using Morvik.Context.PlayerPrefsService;

public partial class TutorialFlowManager
{
    /// <summary>An NPC greets a new character once, and then explains how to walk.</summary>
    public IEnumerator FirstLoginMessage()
    {
        if (CharacterConfig.tutorialFirstTalk)
            yield break;
        yield return LookAround();
        CharacterConfig.tutorialFirstTalk = true;
        CommonApi.FinishLesson(FirstTalk);
        var greeter = Tables.constData.firstLoginTalkNpcNo;
        if (SceneManager.npcManager.Find(npc => npc.NpcElement.npcNo == greeter && npc.IsForceDisp) is not { } person)
            yield break;
        yield return person.ExecNPCTap();
        yield return new Until(() => currentTutorialTask is null && !SceneManager.invalidGamePlay);
        var message = StringTable.GetStringTable(StringTable.TableData.TutorialMessage1);
        // The last page is about the first quest, so omit it if the player has not accepted any.
        if (!GameSystem.inst.questData.questInfoList.Exists(quest => quest.acceptStatus != GELM.Quest.AcceptStatus.NoAccept))
            message = message[..message.LastIndexOf(PagedMessageTags.NEXT_TAG, StringComparison.Ordinal)];
        yield return TutorialUtil.TalkTextMessage(message);
    }
}
