using GELM.Quest;

namespace Morvik.AutoGuide;

// What it cannot do is left to the player, until something has changed. Otherwise it would follow and give up the same quest for ever.
public partial class AutoGuidePlayerController
{
    /// <summary>Quests, how far each was, and the player's level then.</summary>
    readonly Dictionary<int, (int Progress, int Level)> givenUp = [];

    /// <summary>To whom it has led the player for something that only he can do, and his level then. Until the next one it does what it can do alone.</summary>
    readonly Dictionary<int, int> handedOver = [];

    /// <summary>Rulers whom it has left to the player, and his level then.</summary>
    readonly Dictionary<int, int> leftFights = [];

    int growsOnLevel, growsFor;

    public bool HasGivenUp => givenUp.Values.Any(when => when.Level == Level);

    public void GiveUp(QuestInfo quest) => givenUp[quest.element.questId] = (quest.progressTotalCount, Level);

    public bool HasGivenUpOn(QuestInfo quest) => givenUp.TryGetValue(quest.element.questId, out var when) && when == (quest.progressTotalCount, Level);

    public void NoteHandOver(int person) => handedOver[person] = Level;

    public bool HasEverHandedOver(NPCElement? person) => person is null || handedOver.ContainsKey(person.npcNo);

    public bool HasHandedOver(NPCElement? person) => person is null || handedOver.TryGetValue(person.npcNo, out var level) && level == Level;

    /// <summary>What the player has just chosen to follow is worth the way there once more.</summary>
    public void TryAgain(QuestInfo quest)
    {
        givenUp.Remove(quest.element.questId);
        if (AutoGuideUtils.FindWhomToMeet(quest) is { } person)
            handedOver.Remove(person.npcNo);
    }

    public void NoteLeftFight(int ruler) => leftFights[ruler] = Level;

    public bool HasLeftFight(int ruler) => leftFights.TryGetValue(ruler, out var level) && level == Level;

    /// <summary>It hunts only to grow, for a new level may bring new quests.</summary>
    public bool IsGrowing => growsOnLevel == Level;

    public void Grow() => growsOnLevel = Level;

    /// <summary>Says once for each quest while it runs that it hunts others, because those that are left are too strong. They would seem to be the wrong ones.</summary>
    public void SayIfItGrowsFor(QuestInfo quest)
    {
        if (growsFor == quest.element.questId || AutoGuideUtils.FindTooStrong(quest) is not { } monster)
            return;
        growsFor = quest.element.questId;
        if (!HasLostTo(monster.monster_no) && !HasLeftFight(monster.monster_no))
            TellTooStrong(monster.monster_jname);
    }

    // After a fall it goes on with the same thing.
    void ForgetTries(bool isKill)
    {
        givenUp.Clear();
        if (isKill)
            return;
        leftFights.Clear();
        (growsOnLevel, growsFor) = (0, 0);
    }
}
