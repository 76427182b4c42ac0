namespace GELM.Quest;

// Finds the people who give quests.
public static partial class META
{
    /// <summary>The person who gives a quest, if the player could accept it now. Earlier quests that it requires are not checked.</summary>
    public static NPCElement? FindGiver(QuestElement quest)
    {
        if (!questData.CheckQuestNoAccept(quest.questId) || quest.isTargetSpDefeat || !quest.CheckAcceptLevel(PlayerController.inst.playerStatus.level)
            || GlobalResources.instance.npcData.Find(quest.acceptNpc) is not { } giver)
            return null;
        return IsThere(giver) ? giver : null;
    }

    /// <summary>Whether a person is there for the player now, in whichever field.</summary>
    public static bool IsThere(NPCElement person)
    {
        if (!person.isPermitLocale || !NPCManager.IsForPlayer(person))
            return false;
        var presence = new NPCController.DisplayControl(person);
        presence.CheckDisp(NPCConditionType.NON);
        presence.CheckDispLevel(PlayerController.inst.playerStatus.level);
        presence.CheckDispTime(Now);
        return presence.IsDisplayable;
    }
}
