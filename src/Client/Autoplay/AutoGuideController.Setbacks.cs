namespace Morvik.AutoGuide;

// After lost or very hard fights, auto-play looks for weaker monsters. This ends at the next level, or when the player restarts auto-play.
public partial class AutoGuideController
{
    /// <summary>Number of levels by which auto-play chooses weaker monsters after each setback.</summary>
    const int LevelsWeaker = 2;

    /// <summary>
    /// A hunt is bad if the character wins fewer than `GoodHunt` fights between two rests. After `MostBadHunts` bad hunts in a row,
    /// auto-play looks for weaker monsters.
    /// </summary>
    const int GoodHunt = 3, MostBadHunts = 2;

    /// <summary>
    /// Tea restores HP, so a character that drinks enough of it never has to rest, and bad hunts would go unnoticed. Therefore, after every
    /// `ManyCups` cups, auto-play checks whether the character needed more than `CupsForAFight` cups per fight won.
    /// </summary>
    const int ManyCups = 8, CupsForAFight = 2;

    /// <summary>
    /// Lowest level at which monsters are worth fighting, as a percentage of the character's own level. Weaker monsters give hardly any
    /// experience.
    /// </summary>
    const int WorthFighting = 75;

    /// <summary>
    /// Number of times that the character may flee from the same boss. After that it must reach another level first, because the boss
    /// recovers each time.
    /// </summary>
    const int MostFlights = 2;

    /// <summary>Number of times that the character has fled from each type of monster.</summary>
    readonly Dictionary<int, Setbacks> flights = [];
    Setbacks setbacks;
    int wins, badHunts, cups, winsWithTea;

    /// <summary>Highest level of the monsters that the character fights.</summary>
    public int StrongestLevel => Level + GlobalResources.instance.constData.autoPlayLevelsAbove - LevelsWeaker * setbacks.On(Level);

    /// <summary>Whether fights at the character's current level have been too hard, so that it chooses weaker monsters.</summary>
    public bool IsCareful => setbacks.On(Level) > 0;

    protected int Level => Owner.playerStatus.level;

    // In dungeons and other rooms, the character cannot choose weaker monsters to gain experience.
    static bool IsInOpenField => SceneManager.inst.currentField is { field_no: < FieldElement.FirstPrivateNo };

    /// <summary>Whether the character must reach another level before it fights this monster again.</summary>
    public bool HasLostTo(int monsterNo) => flights.GetValueOrDefault(monsterNo).On(Level) >= MostFlights;

    public void NoteWin()
    {
        wins++;
        winsWithTea++;
    }

    /// <summary>Counts a cup of tea that the character drank because its health was low.</summary>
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
    /// Counts a fight from which the character has fled. Monsters that live in groups do not count, because the character can start with
    /// the weaker ones.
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
    /// Tells the player that a monster is too strong. The text is different at the highest level, where the character cannot become
    /// stronger by levelling up.
    /// </summary>
    protected void TellTooStrong(string monster) => InformTextWindow.ShowText(string.Format(
        Level < GlobalResources.instance.levelData.lastLevel ? StringTable.MonsterTooStrong : StringTable.MonsterTooStrongAtTheTop, monster));

    protected void NoteSetback() => setbacks = setbacks.After(Level);

    /// <summary>
    /// Clears the setbacks when the player starts auto-play, because the character may have better gear now. Otherwise only a new level
    /// clears them, which is impossible at the highest level.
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
