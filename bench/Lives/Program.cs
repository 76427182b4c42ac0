using System.Collections;
using System.Globalization;
using System.IO.Compression;

// Simulates a character of each job line from level 1 up to a given level: played by hand, by auto-play, and by an unwise player. A single
// job line can be given, and a random seed: Lives [LEVEL [LINE [SEED]]].
// --evenings starts at level 30 and simulates an hour of play each evening, alone and with friends: --evenings [DAYS [LINE [alone or
// friends]]].
// --client runs the whole client, controlled by auto-play, and reports where a player would have had to help: --client [LEVEL [LINE [FIRST
// LEVEL [Practised, New or Away]]]].
// --hunt measures what auto-hunt earns in an hour, on each map or in a single place: --hunt [LEVEL [LINE [MAP or DUNGEON [MINUTES]]]].
// --always plays at random and reports broken rules: --always [SEED [LIVES [MINUTES [ERRAND]]]]. If ERRAND is given, only errands whose
// names contain this word are run.
const double Longest = 900;
if (args is ["--always", .. var luck])
{
    var numbers = Array.ConvertAll(luck.Take(3).ToArray(), number => int.Parse(number, CultureInfo.InvariantCulture));
    LiveByChance(numbers.ElementAtOrDefault(0), Math.Max(numbers.ElementAtOrDefault(1), 1), numbers.Length > 2 ? numbers[2] : 20, luck.ElementAtOrDefault(3) ?? "");
    return;
}
if (args is ["--client", .. var rest])
{
    foreach (var calling in Calling.All.Where(calling => rest.Length < 2 || calling.Name == rest[1]))
    {
        Console.WriteLine($"\n{calling.Name}\n");
        using var life = new GuidedLife(calling, rest.Length > 2 ? int.Parse(rest[2], CultureInfo.InvariantCulture) : 1,
            rest.Length > 3 ? Enum.Parse<GuidedLife.Watcher>(rest[3]) : GuidedLife.Watcher.Practised);
        life.Play(rest.Length > 0 ? int.Parse(rest[0], CultureInfo.InvariantCulture) : 30, Longest);
    }
    return;
}
if (args is ["--hunt", .. var prey])
{
    var level = prey.Length > 0 ? int.Parse(prey[0], CultureInfo.InvariantCulture) : 30;
    foreach (var calling in Calling.All.Where(calling => prey.Length < 2 || calling.Name == prey[1]))
    {
        Console.WriteLine($"\n{calling.Name}\n");
        using var life = new GuidedLife(calling.Grown, level, GuidedLife.Watcher.Away);
        life.Hunt(prey.Length > 3 ? double.Parse(prey[3], CultureInfo.InvariantCulture) : 5, prey.Length > 2 ? int.Parse(prey[2], CultureInfo.InvariantCulture) : 0);
    }
    return;
}
StringTable.uiLanguageType = LanguageType.English;
using (var world = new RunningServer(isGame: true))
using (var texts = ZipFile.OpenRead(Path.Combine(world.Content, StringTable.GetLanguageZipName())))
{
    Finish(GlobalResourceLoader.LoadMultilingualData(texts, null));
}
if (args is ["--evenings", .. var wishes])
{
    var days = wishes.Length > 0 ? int.Parse(wishes[0], CultureInfo.InvariantCulture) : 28;
    foreach (var calling in Calling.All.Where(calling => wishes.Length < 2 || calling.Name == wishes[1]))
    {
        foreach (var hasFriends in wishes.Length < 3 ? [false, true] : (bool[])[wishes[2] == "friends"])
            PlayEvenings(calling.Grown, days, hasFriends);
    }
    return;
}
var untilLevel = args.Length > 0 ? int.Parse(args[0], CultureInfo.InvariantCulture) : 30;
var seed = args.Length > 2 ? int.Parse(args[2], CultureInfo.InvariantCulture) : 1;
var lives = new List<(string name, Diary diary)>();
foreach (var calling in Calling.All.Where(calling => args.Length < 2 || calling.Name == args[1]))
{
    foreach (var manner in (Manner[])[Manner.ByHand, Manner.ByItself, Manner.Unwise])
    {
        using var running = new RunningServer(isGame: true, seed);
        using var player = new Traveller(running, calling, manner);
        var name = manner switch { Manner.ByItself => $"{calling.Name}, by itself", Manner.Unwise => $"{calling.Name}, unwise", _ => calling.Name };
        try
        {
            player.Play(untilLevel, Longest);
        }
        catch (Exception exception)
        {
            Console.WriteLine(exception);
        }
        Console.WriteLine($"\n{name}\n");
        player.Diary.Entries.ForEach(Console.WriteLine);
        Console.WriteLine();
        foreach (var foe in player.Diary.Foes)
            Console.WriteLine(foe);
        lives.Add((name, player.Diary));
    }
}

// Prints when each level was reached, how often the character died on it and, for bored players, the longest time without anything new.
Console.WriteLine($"\nlevel {string.Concat(lives.Select(life => $"{life.name,20}"))}");
for (var level = 2; level <= untilLevel; level++)
    Console.WriteLine($"{level,5} {string.Concat(lives.Select(life => $"{Summary(life.diary, level),20}"))}");

static string Summary(Diary diary, int level)
{
    var falls = diary.Entries.Count(entry => entry.Level == level && entry.Kind == Diary.Kind.Fall);
    var wait = diary.LongestWait(level);
    return string.Create(CultureInfo.InvariantCulture, $"{diary.Entries.Find(entry => entry.Kind == Diary.Kind.Level && entry.Level >= level)?.Minutes:0} min")
        + (falls > 0 ? $", fell {falls}" : "") + (wait > Diary.Patience ? $", dull {wait:0}" : "");
}

// Reports each fault only once, no matter how many simulated characters run into it.
static void LiveByChance(int first, int count, int minutes, string errands)
{
    var known = new HashSet<string>();
    var tally = new SortedDictionary<string, (int begun, int ended)>();
    HashSet<string>? unseen = null;
    for (var seed = first; seed < first + count; seed++)
    {
        using var life = new EverydayLife(seed) { Only = errands };
        if (life.Wanted.Length == 0)
        {
            Console.Error.WriteLine($"No errand has \"{errands}\" in its name. All names stand in tests/Journeys/Always/EverydayLife.Errands.cs.");
            return;
        }
        try
        {
            life.Play(minutes);
        }
        catch (Exception exception)
        {
            Console.WriteLine($"Life {seed} has broken off: {exception}\n");
        }
        foreach (var fault in life.Faults.Where(fault => known.Add(fault.Split('\n')[0])))
            Console.WriteLine($"{fault}\n");
        foreach (var (errand, (begun, ended)) in life.Tally)
            tally[errand] = (tally.GetValueOrDefault(errand).begun + begun, tally.GetValueOrDefault(errand).ended + ended);
        unseen ??= [.. life.Unseen];
        unseen.IntersectWith(life.Unseen);
    }
    Console.WriteLine($"{count} lives, {known.Count} faults\n\nErrands that came to their end, of those that nothing disturbed:");
    foreach (var (errand, (begun, ended)) in tally)
        Console.WriteLine($"{ended,5} of {begun,-5} {errand}");
    Console.WriteLine($"\nNever seen: {string.Join(", ", unseen!.Order())}");
}

// The simulated evenings begin on a Friday, the first one of the year.
static void PlayEvenings(Calling calling, int days, bool hasFriends)
{
    using var running = new RunningServer(isGame: true);
    using var player = new Traveller(running, calling, Manner.Practised);
    player.GrowUp(level: 30, spent: 120_000, money: 160_000);
    Fighter[] friends = hasFriends ? [.. new[] { "Bram", "Suli" }.Select(name => new Fighter(running, name, field: 10001))] : [];
    foreach (var friend in friends)
        friend.OnServer.Character.Level = 30;
    if (hasFriends)
        player.Befriend(friends);
    Console.WriteLine($"\n{calling.Name}{(hasFriends ? ", with friends" : "")}\n\nday          earned    spent     gold coins      eyes threads, and what is new");
    var first = running.Now.Date.AddDays(1);
    for (var day = first; day < first.AddDays(days); day = day.AddDays(1))
        Console.WriteLine(player.PlayEvening(new(day + Traveller.TimeFor(day.DayOfWeek), TimeSpan.Zero), minutes: 60));
    Console.WriteLine($"\n{string.Join('\n', player.Trips)}");
}

static void Finish(IEnumerator loading)
{
    while (loading.MoveNext())
    {
        if (loading.Current is IEnumerator part)
            Finish(part);
    }
}
