namespace GELM.Quest;

// Who asks for what.
public static partial class META
{
    /// <summary>The person who would give the player a quest now, anywhere. What has to be done before is not looked at.</summary>
    public static NPCElement? FindGiver(QuestElement quest)
    {
        if (!questData.CheckQuestNoAccept(quest.questId) || quest.isTargetSpDefeat || !quest.CheckAcceptLevel(PlayerController.inst.playerStatus.level)
            || GlobalResources.instance.npcData.Find(quest.acceptNpc) is not { } giver)
            return null;
        return IsThere(giver) ? giver : null;
    }

    /// <summary>Whether the player would meet somebody now, whichever field he is in.</summary>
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
