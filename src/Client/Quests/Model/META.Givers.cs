namespace GELM.Quest;

// Finds the NPCs who give quests.
public static partial class META
{
    /// <summary>
    /// Returns the NPC who gives a quest, if the player meets the requirements to accept it. Does not check whether earlier quests are
    /// completed.
    /// </summary>
    public static NPCElement? FindGiver(QuestElement quest)
    {
        if (!questData.CheckQuestNoAccept(quest.questId) || quest.isTargetSpDefeat || !quest.CheckAcceptLevel(PlayerController.inst.playerStatus.level)
            || GlobalResources.instance.npcData.Find(quest.acceptNpc) is not { } giver)
            return null;
        return IsThere(giver) ? giver : null;
    }

    /// <summary>Whether an NPC is currently visible to the player, on any map.</summary>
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
