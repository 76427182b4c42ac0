namespace Morvik.AutoGuide;

// What it learns from fights that went badly. With the next level all of it is forgotten.
public partial class AutoGuideController
{
    /// <summary>By so many levels weaker are those whom it looks for then.</summary>
    const int Lesson = 2;

    /// <summary>Whoever has to rest after fewer fights hunts badly; so often that may be chance.</summary>
    const int GoodHunt = 3, MostBadHunts = 2;

    /// <summary>Rulers are well again when it comes back. After so many vain fights it needs another level.</summary>
    const int MostFlights = 2;

    /// <summary>From whom it had to run, on which level, and how often.</summary>
    readonly Dictionary<int, (int Level, int Times)> _flights = [];
    (int Level, int Times) _lessons;
    int _wins, _badHunts;

    /// <summary>The highest level of monsters that it dares to fight.</summary>
    public int StrongestLevel => Owner.playerStatus.level + GlobalResources.instance.constData.autoPlayLevelsAbove - Lesson * LessonsOf(_lessons);

    // In a room there is nobody else to grow by.
    static bool IsInOpenField => SceneManager.inst.currentField is { field_no: < SceneManager.FirstInstanceField };

    /// <summary>Whether it has to grow before it goes to a ruler again.</summary>
    public bool HasLostTo(int monsterNo) => LessonsOf(_flights.GetValueOrDefault(monsterNo)) >= MostFlights;

    public void NoteWin() => _wins++;

    /// <summary>Notes a fight that it ends by running. Of a herd there are weaker ones to begin with.</summary>
    public void LearnFromFlight(FieldPlayerController monster)
    {
        if (!IsInOpenField || monster.monster is not { monster_no: var kind } || GuidePrey.IsHerd(SceneManager.inst.currentField!.field_no, kind))
            return;
        _flights[kind] = Learn(_flights.GetValueOrDefault(kind));
        if (HasLostTo(kind))
            InformTextWindow.ShowText(string.Format(StringTable.MonsterTooStrong, monster.playerName));
    }

    protected void LearnFromFall() => _lessons = Learn(_lessons);

    void LearnFromWounds()
    {
        _badHunts = _wins < GoodHunt && IsInOpenField ? _badHunts + 1 : 0;
        _wins = 0;
        if (_badHunts < MostBadHunts)
            return;
        _badHunts = 0;
        LearnFromFall();
        InformTextWindow.ShowText(Owner.playerStatus.statusPoint > 0 ? string.Format(StringTable.GuideSeeksWeakerSpendPoints, Owner.playerStatus.statusPoint) : StringTable.GuideSeeksWeaker);
    }

    (int, int) Learn((int Level, int Times) before) => (Owner.playerStatus.level, LessonsOf(before) + 1);

    int LessonsOf((int Level, int Times) lessons) => lessons.Level == Owner.playerStatus.level ? lessons.Times : 0;
}
