namespace Morvik.AutoGuide;

// What it learns from fights that went badly. With the next level all of it is forgotten.
public partial class AutoGuideController
{
    /// <summary>How many levels weaker the foes are that it looks for then.</summary>
    const int Lesson = 2;

    /// <summary>Having to rest after fewer fights than this is a bad hunt. This many bad hunts may be chance.</summary>
    const int GoodHunt = 3, MostBadHunts = 2;

    /// <summary>Tea hides a bad hunt, because nobody has to rest. So it counts after this many cups, and wants a fight won for every two.</summary>
    const int ManyCups = 8, CupsForAFight = 2;

    /// <summary>Foes below this percentage of its own level would bring next to nothing.</summary>
    const int WorthFighting = 75;

    /// <summary>Rulers are well again when it comes back. After this many fights in vain it first needs another level.</summary>
    const int MostFlights = 2;

    /// <summary>From whom it had to run, on which level, and how often.</summary>
    readonly Dictionary<int, (int Level, int Times)> flights = [];
    (int Level, int Times) lessons;
    int wins, badHunts, cups, winsWithTea;

    /// <summary>The highest level of monsters that it dares to fight.</summary>
    public int StrongestLevel => Owner.playerStatus.level + GlobalResources.instance.constData.autoPlayLevelsAbove - Lesson * LessonsOf(lessons);

    /// <summary>Whether its fights on this level were too hard.</summary>
    public bool IsCareful => LessonsOf(lessons) > 0;

    // In a room there are no other monsters to grow by.
    static bool IsInOpenField => SceneManager.inst.currentField is { field_no: < SceneManager.FirstInstanceField };

    /// <summary>Whether it has to grow before it goes to a ruler again.</summary>
    public bool HasLostTo(int monsterNo) => LessonsOf(flights.GetValueOrDefault(monsterNo)) >= MostFlights;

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
        if (isThirsty && 100 * (StrongestLevel - Lesson) >= WorthFighting * Owner.playerStatus.level)
            SeekWeaker();
    }

    /// <summary>Notes a fight that it ends by running. Of a herd there are weaker ones to begin with.</summary>
    public void LearnFromFlight(FieldPlayerController monster)
    {
        if (!IsInOpenField || monster.monster is not { monster_no: var kind } || GuidePrey.IsHerd(SceneManager.inst.currentField!.field_no, kind))
            return;
        flights[kind] = Learn(flights.GetValueOrDefault(kind));
        if (HasLostTo(kind))
            InformTextWindow.ShowText(string.Format(StringTable.MonsterTooStrong, monster.playerName));
    }

    protected void LearnFromFall() => lessons = Learn(lessons);

    void LearnFromWounds()
    {
        badHunts = wins < GoodHunt && IsInOpenField ? badHunts + 1 : 0;
        wins = 0;
        if (badHunts < MostBadHunts || LessonsOf(lessons) > 0)
            return;
        badHunts = 0;
        SeekWeaker();
    }

    void SeekWeaker()
    {
        LearnFromFall();
        InformTextWindow.ShowText(Owner.playerStatus.statusPoint > 0 ? string.Format(StringTable.GuideSeeksWeakerSpendPoints, Owner.playerStatus.statusPoint) : StringTable.GuideSeeksWeaker);
        GameSystem.inst.tutorialFlowManager.TeachNow(TutorialActionElement.ActionType.StatusUp);
    }

    (int, int) Learn((int Level, int Times) before) => (Owner.playerStatus.level, LessonsOf(before) + 1);

    int LessonsOf((int Level, int Times) lessons) => lessons.Level == Owner.playerStatus.level ? lessons.Times : 0;
}
