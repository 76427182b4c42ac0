namespace Morvik.AutoGuide;

// Where fights go badly it looks for weaker foes, until the next level or until the player sends it on.
public partial class AutoGuideController
{
    /// <summary>How many levels weaker the foes are that it looks for after each setback.</summary>
    const int LevelsWeaker = 2;

    /// <summary>Having to rest after fewer fights than this is a bad hunt. This many bad hunts may be chance.</summary>
    const int GoodHunt = 3, MostBadHunts = 2;

    /// <summary>Tea hides a bad hunt, because nobody has to rest. So it counts after this many cups, and wants a fight won for every two.</summary>
    const int ManyCups = 8, CupsForAFight = 2;

    /// <summary>Foes below this percentage of its own level would bring next to nothing.</summary>
    const int WorthFighting = 75;

    /// <summary>Rulers are well again when it comes back. After this many fights in vain it first needs another level.</summary>
    const int MostFlights = 2;

    /// <summary>From which kinds of monsters it had to run.</summary>
    readonly Dictionary<int, Setbacks> flights = [];
    Setbacks setbacks;
    int wins, badHunts, cups, winsWithTea;

    /// <summary>The highest level of monsters that it dares to fight.</summary>
    public int StrongestLevel => Level + GlobalResources.instance.constData.autoPlayLevelsAbove - LevelsWeaker * setbacks.On(Level);

    /// <summary>Whether its fights on this level were too hard.</summary>
    public bool IsCareful => setbacks.On(Level) > 0;

    protected int Level => Owner.playerStatus.level;

    // In a room there are no other monsters to grow by.
    static bool IsInOpenField => SceneManager.inst.currentField is { field_no: < SceneManager.FirstInstanceField };

    /// <summary>Whether it has to grow before it goes to a ruler again.</summary>
    public bool HasLostTo(int monsterNo) => flights.GetValueOrDefault(monsterNo).On(Level) >= MostFlights;

    public void NoteWin()
    {
        wins++;
        winsWithTea++;
    }

    /// <summary>Notes that it has drunk something because it was hurt.</summary>
    public void NoteCup()
    {
        if (++cups < ManyCups)
            return;
        var isThirsty = winsWithTea * CupsForAFight < cups && IsInOpenField;
        cups = winsWithTea = 0;
        if (isThirsty && 100 * (StrongestLevel - LevelsWeaker) >= WorthFighting * Level)
            SeekWeaker();
    }

    /// <summary>Notes a fight that it ends by running. Of a herd there are weaker ones to begin with.</summary>
    public void NoteFlight(FieldPlayerController monster)
    {
        if (!IsInOpenField || monster.monster is not { monster_no: var kind } || GuidePrey.IsHerd(SceneManager.inst.currentField!.field_no, kind))
            return;
        flights[kind] = flights.GetValueOrDefault(kind).After(Level);
        if (HasLostTo(kind))
            TellTooStrong(monster.playerName);
    }

    /// <summary>Another level is no way out for somebody who has the highest one.</summary>
    protected void TellTooStrong(string monster) => InformTextWindow.ShowText(string.Format(
        Level < GlobalResources.instance.levelData.lastLevel ? StringTable.MonsterTooStrong : StringTable.MonsterTooStrongAtTheTop, monster));

    protected void NoteSetback() => setbacks = setbacks.After(Level);

    /// <summary>The player sends it on by hand. He may have better gear now, and on the highest level nothing else would end it.</summary>
    protected void ForgetSetbacks()
    {
        setbacks = default;
        flights.Clear();
    }

    void NoteRest()
    {
        badHunts = wins < GoodHunt && IsInOpenField ? badHunts + 1 : 0;
        wins = 0;
        if (badHunts < MostBadHunts || IsCareful)
            return;
        badHunts = 0;
        SeekWeaker();
    }

    void SeekWeaker()
    {
        NoteSetback();
        InformTextWindow.ShowText(Owner.playerStatus.statusPoint > 0 ? string.Format(StringTable.GuideSeeksWeakerSpendPoints, Owner.playerStatus.statusPoint) : StringTable.GuideSeeksWeaker);
        GameSystem.inst.tutorialFlowManager.TeachNow(TutorialActionElement.ActionType.StatusUp);
    }
}
