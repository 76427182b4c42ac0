using GELM.Quest;

namespace Morvik.AutoGuide;

// What it cannot do is left to the player, until something has changed. Otherwise it would follow and give up the same quest for ever.
public partial class AutoGuidePlayerController
{
    /// <summary>Quests, how far each was, and the player's level then.</summary>
    readonly Dictionary<int, (int Progress, int Level)> _givenUp = [];

    /// <summary>To whom it has led the player for something that only he can do, and his level then. Until the next one it does what it can do alone.</summary>
    readonly Dictionary<int, int> _handedOver = [];

    /// <summary>Rulers whom it has left to the player, and his level then.</summary>
    readonly Dictionary<int, int> _leftFights = [];

    int _growsOnLevel;

    int Level => Owner.playerStatus.level;

    public bool HasGivenUp => _givenUp.Values.Any(when => when.Level == Level);

    public void GiveUp(QuestInfo quest) => _givenUp[quest.element.questId] = (quest.progressTotalCount, Level);

    public bool HasGivenUpOn(QuestInfo quest) => _givenUp.TryGetValue(quest.element.questId, out var when) && when == (quest.progressTotalCount, Level);

    public void NoteHandOver(int person) => _handedOver[person] = Level;

    public bool HasHandedOver(NPCElement? person) => person is null || _handedOver.TryGetValue(person.npcNo, out var level) && level == Level;

    public void NoteLeftFight(int ruler) => _leftFights[ruler] = Level;

    public bool HasLeftFight(int ruler) => _leftFights.TryGetValue(ruler, out var level) && level == Level;

    /// <summary>It hunts only to grow, for a new level may bring new quests.</summary>
    public bool IsGrowing => _growsOnLevel == Level;

    public void Grow() => _growsOnLevel = Level;

    // Whoever falls goes on with the same thing.
    void ForgetTries(bool isKill)
    {
        _givenUp.Clear();
        if (isKill)
            return;
        _leftFights.Clear();
        _growsOnLevel = 0;
    }
}
