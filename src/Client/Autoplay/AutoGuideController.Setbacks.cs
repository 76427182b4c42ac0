namespace Morvik.AutoGuide;

// After lost or hard fights, auto-play looks for weaker monsters, until the next level or until the player starts it again.
public partial class AutoGuideController
{
    /// <summary>Number of levels by which auto-play looks for weaker monsters after each setback.</summary>
    const int LevelsWeaker = 2;

    /// <summary>Limits for bad hunts: the least number of wins between two rests, and the number of bad hunts that may be chance.</summary>
    const int GoodHunt = 3, MostBadHunts = 2;

    /// <summary>
    /// Limits for the use of tea, which hides bad hunts because the character never has to rest: the number of cups after which they are
    /// compared with the wins, and the cups allowed for each win.
    /// </summary>
    const int ManyCups = 8, CupsForAFight = 2;

    /// <summary>Lowest level of worthwhile monsters, in percent of the character's own. Weaker ones give next to no experience.</summary>
    const int WorthFighting = 75;

    /// <summary>
    /// Most fights with the same boss that may end in flight. After that the character first needs another level, since the boss recovers
    /// each time.
    /// </summary>
    const int MostFlights = 2;

    /// <summary>Numbers of fights that ended in flight, for each kind of monster.</summary>
    readonly Dictionary<int, Setbacks> flights = [];
    Setbacks setbacks;
    int wins, badHunts, cups, winsWithTea;

    /// <summary>Highest level of monsters that the character fights.</summary>
    public int StrongestLevel => Level + GlobalResources.instance.constData.autoPlayLevelsAbove - LevelsWeaker * setbacks.On(Level);

    /// <summary>Whether fights on the current level were too hard for the character.</summary>
    public bool IsCareful => setbacks.On(Level) > 0;

    protected int Level => Owner.playerStatus.level;

    // In rooms there are no other monsters by which the character could gain experience.
    static bool IsInOpenField => SceneManager.inst.currentField is { field_no: < SceneManager.FirstInstanceField };

    /// <summary>Whether the character needs another level before it fights this boss again.</summary>
    public bool HasLostTo(int monsterNo) => flights.GetValueOrDefault(monsterNo).On(Level) >= MostFlights;

    public void NoteWin()
    {
        wins++;
        winsWithTea++;
    }

    /// <summary>Counts a drink that the character needed because of its wounds.</summary>
    public void NoteCup()
    {
        if (++cups < ManyCups)
            return;
        var isThirsty = winsWithTea * CupsForAFight < cups && IsInOpenField;
        cups = winsWithTea = 0;
        if (isThirsty && 100 * (StrongestLevel - LevelsWeaker) >= WorthFighting * Level)
            SeekWeaker();
    }

    /// <summary>
    /// Counts a fight that ends in flight. Herds do not count, because the character can begin with their weaker members.
    /// </summary>
    public void NoteFlight(FieldPlayerController monster)
    {
        if (!IsInOpenField || monster.monster is not { monster_no: var kind } || GuidePrey.IsHerd(SceneManager.inst.currentField!.field_no, kind))
            return;
        flights[kind] = flights.GetValueOrDefault(kind).After(Level);
        if (HasLostTo(kind))
            TellTooStrong(monster.playerName);
    }

    /// <summary>
    /// Tells the player that a monster is too strong. The text depends on whether the character can still reach another level.
    /// </summary>
    protected void TellTooStrong(string monster) => InformTextWindow.ShowText(string.Format(
        Level < GlobalResources.instance.levelData.lastLevel ? StringTable.MonsterTooStrong : StringTable.MonsterTooStrongAtTheTop, monster));

    protected void NoteSetback() => setbacks = setbacks.After(Level);

    /// <summary>
    /// Clears the setbacks when the player starts auto-play. The character may have better gear now, and on the highest level nothing else
    /// would clear them.
    /// </summary>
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
