using GELM.Quest;

namespace Morvik.AutoGuide;

// Auto-play skips quests that it cannot complete until something has changed. Otherwise it would try the same quest again and again.
public partial class AutoGuidePlayerController
{
    /// <summary>Quests that auto-play has given up, with their progress and the character's level at that time.</summary>
    readonly Dictionary<int, (int Progress, int Level)> givenUp = [];

    /// <summary>
    /// IDs of the NPCs to whom auto-play has led the player because only the player can complete the quest there, with the character's
    /// level at that time. Auto-play does not return to these NPCs before the next level.
    /// </summary>
    readonly Dictionary<int, int> handedOver = [];

    /// <summary>IDs of bosses that auto-play has left for the player to fight, with the character's level at that time.</summary>
    readonly Dictionary<int, int> leftFights = [];

    int growsOnLevel, growsFor;

    public bool HasGivenUp => givenUp.Values.Any(when => when.Level == Level);

    public void GiveUp(QuestInfo quest) => givenUp[quest.element.questId] = (quest.progressTotalCount, Level);

    public bool HasGivenUpOn(QuestInfo quest) => givenUp.TryGetValue(quest.element.questId, out var when) && when == (quest.progressTotalCount, Level);

    public void NoteHandOver(int person) => handedOver[person] = Level;

    public bool HasEverHandedOver(NPCElement? person) => person is null || handedOver.ContainsKey(person.npcNo);

    public bool HasHandedOver(NPCElement? person) => person is null || handedOver.TryGetValue(person.npcNo, out var level) && level == Level;

    /// <summary>Allows auto-play to try a quest again, because the player has just started to track it.</summary>
    public void TryAgain(QuestInfo quest)
    {
        givenUp.Remove(quest.element.questId);
        if (AutoGuideUtils.FindWhomToMeet(quest) is { } person)
            handedOver.Remove(person.npcNo);
    }

    public void NoteLeftFight(int ruler) => leftFights[ruler] = Level;

    public bool HasLeftFight(int ruler) => leftFights.TryGetValue(ruler, out var level) && level == Level;

    /// <summary>Whether auto-play is hunting only for experience, because the next level may unlock new quests.</summary>
    public bool IsGrowing => growsOnLevel == Level;

    public void Grow() => growsOnLevel = Level;

    /// <summary>
    /// Tells the player, once per quest, that its monsters are too strong and that auto-play first hunts others to gain levels. Without
    /// this message, hunting other monsters would look like a mistake.
    /// </summary>
    public void SayIfItGrowsFor(QuestInfo quest)
    {
        if (growsFor == quest.element.questId || AutoGuideUtils.FindTooStrong(quest) is not { } monster)
            return;
        growsFor = quest.element.questId;
        if (!HasLostTo(monster.monster_no) && !HasLeftFight(monster.monster_no))
            TellTooStrong(monster.monster_jname);
    }

    // If the character has died, auto-play will continue with the same quest, so remember the bosses that it has left to the player.
    void ForgetTries(bool isKill)
    {
        givenUp.Clear();
        if (isKill)
            return;
        leftFights.Clear();
        (growsOnLevel, growsFor) = (0, 0);
    }
}
