using System.Collections;
using Morvik.Context.PlayerPrefsService;

public partial class TutorialFlowManager
{
    /// <summary>Greets a new character once, through a person of the field, and then explains how to walk.</summary>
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
        // The last page mentions the first quest, so it is left out if the player has accepted none.
        if (!GameSystem.inst.questData.questInfoList.Exists(quest => quest.acceptStatus != GELM.Quest.AcceptStatus.NoAccept))
            message = message[..message.LastIndexOf(PagedMessageTags.NEXT_TAG, StringComparison.Ordinal)];
        yield return TutorialUtil.TalkTextMessage(message);
    }
}
