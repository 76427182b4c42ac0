using GELM.Quest;

namespace Morvik.AutoGuide;

// What it cannot do is left to the player, until something has changed. Otherwise it would follow and give up the same quest for ever.
public partial class AutoGuidePlayerController
{
    /// <summary>Quests, and how far each was.</summary>
    readonly Dictionary<int, int> _givenUp = [];

    /// <summary>To whom it has led the player for something that only he can do. The next time it does first what it can do alone.</summary>
    readonly HashSet<int> _handedOver = [];

    /// <summary>Rulers whom it has left to the player, and his level then.</summary>
    readonly Dictionary<int, int> _leftFights = [];

    public bool HasGivenUp => _givenUp.Count > 0;

    public void GiveUp(QuestInfo quest) => _givenUp[quest.element.questId] = quest.progressTotalCount;

    public bool HasGivenUpOn(QuestInfo quest) => _givenUp.TryGetValue(quest.element.questId, out var progress) && progress == quest.progressTotalCount;

    public void NoteHandOver(int person) => _handedOver.Add(person);

    public bool HasHandedOver(NPCElement? person) => person is null || _handedOver.Contains(person.npcNo);

    public void NoteLeftFight(int ruler) => _leftFights[ruler] = Owner.playerStatus.level;

    public bool HasLeftFight(int ruler) => _leftFights.GetValueOrDefault(ruler) == Owner.playerStatus.level;
}
