using GELM.Quest;

namespace Morvik.AutoGuide;

// Auto-play leaves quests to the player that it cannot do, until something has changed. Otherwise it would try and give up the same quest
// for ever.
public partial class AutoGuidePlayerController
{
    /// <summary>Quests that auto-play has given up, with their progress and the player's level at that time.</summary>
    readonly Dictionary<int, (int Progress, int Level)> givenUp = [];

    /// <summary>
    /// People to whom auto-play has led the player for a task that only the player can do, with the level at that time. It does not return
    /// to them before the next level.
    /// </summary>
    readonly Dictionary<int, int> handedOver = [];

    /// <summary>Bosses that auto-play has left to the player, with the player's level at that time.</summary>
    readonly Dictionary<int, int> leftFights = [];

    int growsOnLevel, growsFor;

    public bool HasGivenUp => givenUp.Values.Any(when => when.Level == Level);

    public void GiveUp(QuestInfo quest) => givenUp[quest.element.questId] = (quest.progressTotalCount, Level);

    public bool HasGivenUpOn(QuestInfo quest) => givenUp.TryGetValue(quest.element.questId, out var when) && when == (quest.progressTotalCount, Level);

    public void NoteHandOver(int person) => handedOver[person] = Level;

    public bool HasEverHandedOver(NPCElement? person) => person is null || handedOver.ContainsKey(person.npcNo);

    public bool HasHandedOver(NPCElement? person) => person is null || handedOver.TryGetValue(person.npcNo, out var level) && level == Level;

    /// <summary>Allows auto-play to try a quest again, because the player has just chosen to follow it.</summary>
    public void TryAgain(QuestInfo quest)
    {
        givenUp.Remove(quest.element.questId);
        if (AutoGuideUtils.FindWhomToMeet(quest) is { } person)
            handedOver.Remove(person.npcNo);
    }

    public void NoteLeftFight(int ruler) => leftFights[ruler] = Level;

    public bool HasLeftFight(int ruler) => leftFights.TryGetValue(ruler, out var level) && level == Level;

    /// <summary>Whether auto-play hunts only for experience, because a new level may bring new quests.</summary>
    public bool IsGrowing => growsOnLevel == Level;

    public void Grow() => growsOnLevel = Level;

    /// <summary>
    /// Tells the player, once for each quest, that the quest's monsters are too strong and auto-play hunts others first. Without this
    /// message those would seem to be a mistake.
    /// </summary>
    public void SayIfItGrowsFor(QuestInfo quest)
    {
        if (growsFor == quest.element.questId || AutoGuideUtils.FindTooStrong(quest) is not { } monster)
            return;
        growsFor = quest.element.questId;
        if (!HasLostTo(monster.monster_no) && !HasLeftFight(monster.monster_no))
            TellTooStrong(monster.monster_jname);
    }

    // After a death auto-play continues with the same task, so only part of the notes is cleared.
    void ForgetTries(bool isKill)
    {
        givenUp.Clear();
        if (isKill)
            return;
        leftFights.Clear();
        (growsOnLevel, growsFor) = (0, 0);
    }
}
