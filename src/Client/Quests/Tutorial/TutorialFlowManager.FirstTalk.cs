using System.Collections;
using Morvik.Context.PlayerPrefsService;

public partial class TutorialFlowManager
{
    /// <summary>Somebody greets a new character, once. Then it hears how to walk.</summary>
    public IEnumerator FirstLoginMessage()
    {
        if (CharacterConfig.tutorialFirstTalk)
            yield break;
        yield return LookAround();
        Remember(FirstTalk);
        var greeter = Tables.constData.firstLoginTalkNpcNo;
        if (SceneManager.npcManager.Find(npc => npc.NpcElement.npcNo == greeter && npc.IsForceDisp) is not { } person)
            yield break;
        yield return person.ExecNPCTap();
        yield return new Until(() => currentTutorialTask is null && !SceneManager.invalidGamePlay);
        var message = StringTable.GetStringTable(StringTable.TableData.TutorialMessage1);
        // The last page sends players to the first quest.
        if (!GameSystem.inst.questData.questInfoList.Exists(quest => quest.acceptStatus != GELM.Quest.AcceptStatus.NoAccept))
            message = message[..message.LastIndexOf(PagedMessageTags.NEXT_TAG, StringComparison.Ordinal)];
        yield return TutorialUtil.TalkTextMessage(message);
    }
}
