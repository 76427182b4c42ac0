using System.Globalization;

namespace LocalServer;

/// <summary>Log of a simulated player's life: events with time and place, and the results of all fights.</summary>
public sealed class Diary
{
    /// <summary>Minutes without anything new after which a player is bored.</summary>
    public const double Patience = 8;

    readonly Dictionary<int, Foe> _foes = [];

    /// <summary>Kinds of events. The first three make the game feel new; the others only fill time.</summary>
    public enum Kind { Place, Power, Thing, Level, Tale, Foe, Fall }

    public List<Entry> Entries { get; } = [];
    public IEnumerable<Foe> Foes => _foes.Values;

    /// <summary>Average duration in seconds of a fight against a kind of monster; null before the first fight.</summary>
    public double? UsualTime(int kind) => _foes.TryGetValue(kind, out var foe) ? foe.Seconds / foe.Fights : null;

    public void Note(Entry entry) => Entries.Add(entry);

    /// <summary>Records the result of a fight. Returns true for the first fight against this kind of monster.</summary>
    public bool Note(MonsterElement kind, string name, int level, double seconds, double wounds, double worst)
    {
        var isNew = _foes.TryAdd(kind.monster_no, new(kind, name, level));
        var foe = _foes[kind.monster_no];
        foe.Fights = foe.Fights + 1;
        foe.Seconds = foe.Seconds + seconds;
        foe.Wounds = foe.Wounds + wounds;
        foe.Worst = Math.Max(foe.Worst, worst);
        return isNew;
    }

    /// <summary>Periods without anything new, each with the event before it and its length in minutes.</summary>
    public IEnumerable<(Entry since, double minutes)> Dull =>
        News.Zip(News.Skip(1), (before, next) => (before, next.Minutes - before.Minutes)).Where(time => time.Item2 > Patience);

    /// <summary>Longest period without anything new, in minutes, that ended while the player was at the given level.</summary>
    public double LongestWait(int level) =>
        News.Zip(News.Skip(1)).Where(pair => pair.Second.Level == level).Select(pair => pair.Second.Minutes - pair.First.Minutes).DefaultIfEmpty(0).Max();

    IEnumerable<Entry> News => Entries.Where(entry => entry.Kind <= Kind.Thing);

    /// <summary>An event in the simulated player's life.</summary>
    public sealed record Entry(double Minutes, int Level, string Field, long Money, Kind Kind, string What)
    {
        public override string ToString() =>
            string.Create(CultureInfo.InvariantCulture, $"{Minutes,6:0.0}  {Level,2}  {Field,-26} {Money,7}  {(Kind <= Kind.Thing ? "+" : " ")} {Kind}: {What}");
    }

    /// <summary>Results of all fights against one kind of monster.</summary>
    public sealed class Foe(MonsterElement kind, string name, int level)
    {
        public int Fights;
        public double Seconds, Wounds, Worst;

        public override string ToString() => string.Create(CultureInfo.InvariantCulture,
            $"{name,-26} level {kind.level_no,2}, met at {level,2}: {Fights,3} fights of {Seconds / Fights,5:0.0} s, "
            + $"{Wounds / Fights,5:0%} of all life each, {Worst,4:0%} by the hardest blow");
    }
}
