using System.Globalization;

namespace LocalServer;

/// <summary>What happened to somebody, when and where, and how his fights went.</summary>
public sealed class Diary
{
    /// <summary>This many minutes without anything new are boring.</summary>
    public const double Patience = 8;

    readonly Dictionary<int, Foe> _foes = [];

    /// <summary>The first three make a game new; the others only fill its time.</summary>
    public enum Kind { Place, Power, Thing, Level, Tale, Foe, Fall }

    public List<Entry> Entries { get; } = [];
    public IEnumerable<Foe> Foes => _foes.Values;

    /// <summary>How long a fight against a kind takes; none before the first one.</summary>
    public double? UsualTime(int kind) => _foes.TryGetValue(kind, out var foe) ? foe.Seconds / foe.Fights : null;

    public void Note(Entry entry) => Entries.Add(entry);

    /// <summary>Keeps how a fight went; true for the first one against this kind.</summary>
    public bool Note(MonsterElement kind, int level, double seconds, double wounds, double worst)
    {
        var isNew = _foes.TryAdd(kind.monster_no, new(kind, level));
        var foe = _foes[kind.monster_no];
        foe.Fights = foe.Fights + 1;
        foe.Seconds = foe.Seconds + seconds;
        foe.Wounds = foe.Wounds + wounds;
        foe.Worst = Math.Max(foe.Worst, worst);
        return isNew;
    }

    /// <summary>The times without anything new: when each began and how long it was.</summary>
    public IEnumerable<(Entry since, double minutes)> Dull =>
        News.Zip(News.Skip(1), (before, next) => (before, next.Minutes - before.Minutes)).Where(time => time.Item2 > Patience);

    /// <summary>The longest time without anything new that ended on a level.</summary>
    public double LongestWait(int level) =>
        News.Zip(News.Skip(1)).Where(pair => pair.Second.Level == level).Select(pair => pair.Second.Minutes - pair.First.Minutes).DefaultIfEmpty(0).Max();

    IEnumerable<Entry> News => Entries.Where(entry => entry.Kind <= Kind.Thing);

    /// <summary>Something that happened.</summary>
    public sealed record Entry(double Minutes, int Level, string Field, long Money, Kind Kind, string What)
    {
        public override string ToString() =>
            string.Create(CultureInfo.InvariantCulture, $"{Minutes,6:0.0}  {Level,2}  {Field,-18} {Money,7}  {(Kind <= Kind.Thing ? "+" : " ")} {Kind}: {What}");
    }

    /// <summary>All fights against one kind of monster.</summary>
    public sealed class Foe(MonsterElement kind, int level)
    {
        public int Fights;
        public double Seconds, Wounds, Worst;

        public override string ToString() => string.Create(CultureInfo.InvariantCulture,
            $"{kind.monster_jname,-18} level {kind.level_no,2}, met at {level,2}: {Fights,3} fights of {Seconds / Fights,5:0.0} s, "
            + $"{Wounds / Fights,5:0%} of all life each, {Worst,4:0%} by the hardest blow");
    }
}
