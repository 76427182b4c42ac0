namespace GELM.Quest;

// Who asks for what.
public static partial class META
{
    /// <summary>The person who would give the player a quest now, anywhere. What has to be done before is not looked at.</summary>
    public static NPCElement? FindGiver(QuestElement quest)
    {
        var level = PlayerController.inst.playerStatus.level;
        if (!questData.CheckQuestNoAccept(quest.questId) || quest.isTargetSpDefeat || !quest.CheckAcceptLevel(level)
            || GlobalResources.instance.npcData.Find(quest.acceptNpc) is not { isPermitLocale: true } giver || !NPCManager.IsForPlayer(giver))
            return null;
        var presence = new NPCController.DisplayControl(giver);
        presence.CheckDisp(NPCConditionType.NON);
        presence.CheckDispLevel(level);
        presence.CheckDispTime(Now);
        return presence.IsDisplayable ? giver : null;
    }
}
