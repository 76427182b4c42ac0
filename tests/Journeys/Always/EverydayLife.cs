using System.Globalization;
using GELM;

/// <summary>
/// Somebody lives in the game as people do: errands and random presses, and in the middle of them whatever happens in life. It knows what must
/// always hold, and notes each fault once. The same seed brings the same life.
/// </summary>
public sealed partial class EverydayLife(int seed) : BagJourney
{
    /// <summary>What it did last that a fault tells.</summary>
    const int Remembered = 12;

    readonly List<string> _done = [];
    readonly HashSet<string> _known = [];
    Random _chance = new(seed);
    int _errand;
    int[] _jobs = [];
    bool _isBegun;

    /// <summary>What did not hold, each with the way to see it again.</summary>
    public List<string> Faults { get; } = [];

    /// <summary>Only errands with this in their names; all without it.</summary>
    public string Only { get; init; } = "";

    /// <summary>The errands from which it picks.</summary>
    public (string name, Action run)[] Wanted => Array.FindAll(Errands, errand => errand.name.Contains(Only, StringComparison.Ordinal));

    /// <summary>How often each errand was begun without anything coming between, and how often it came to its end.</summary>
    public SortedDictionary<string, (int begun, int ended)> Tally { get; } = [];

    /// <summary>The pages of windows and the fields that it has never seen.</summary>
    public SortedSet<string> Unseen { get; } = [];

    /// <summary>Any day of a year: at noon, on an evening of cups and sieges, just before midnight, or before the game's own day begins.</summary>
    protected override DateTime Beginning => new DateTime(2027, 1, 1, 12, 0, 0).AddDays(seed * 53 % 364).AddHours(((double[])[0, 7.9, 11.9, 15.9])[seed % 4]);

    Player Me => OnServer!;
    Character Mine => Server.Characters.Find(Chosen.PlayerNo)!;
    GlobalResources Tables => Server.Tables;

    /// <summary>Lives on for so many minutes of the game's time, or until it cannot.</summary>
    public void Play(double minutes)
    {
        StartOut();
        for (var end = Clock.Now + minutes * 60; Clock.Now < end && GetsOn();)
        {
            CompareSides();
            CountBelongings();
            LookAtLog();
            if (IsQuiet && OnServer is not null)
                Run(Pick(Wanted));
        }
    }

    T Pick<T>(IReadOnlyList<T> all) => all[_chance.Next(all.Count)];

    /// <summary>A character somewhere on its way, with all that belongs to the levels before.</summary>
    void StartOut()
    {
        var level = Pick([1, 6, 13, 20, 30]);
        _jobs = Pick<int[]>([[2, 12, 22, 42, 52], [3, 13, 23, 43, 53], [4, 14, 24, 44, 54]]);
        Mine.Level = level;
        Mine.StatusPoints = 3 * (level - 1);
        Mine.Money = 1000 * level;
        Mine.JobExp = 500 * level;
        foreach (var job in _jobs.Where(job => level >= (Tables.secondFeatureSettingData.Find(job)?.unlockLevel ?? Tables.constData.firstJobChangeLevel)))
        {
            Mine.Job = job;
            Mine.Jobs[job] = new() { IsOpen = true };
            Mine.Skills.AddRange(Server.Skills.LevelsOf(job).Where(no => !Mine.Skills.Contains(no) && Tables.skillItemData.Find(no)!.limitLv <= level));
        }
        foreach (var quest in Tables.questData.FindAll(quest => quest is { type: not QuestElement.Type.Event, repeatType: QuestElement.RepeatType.Normal }
            && int.Parse(quest.recommendLevel, CultureInfo.InvariantCulture) < level))
            Mine.DoneQuests[quest.questId] = new(2026, 1, 1);
        Server.Characters.Save(Mine);
        EnterField();
        Net.SendPacket(new EquipPutOnRequestPacket(Get(Me, item => item.isWeapon && IsFit(item)), EquipPutOnRequestPacket.EquipPoint.Auto, 0));
        WatchRequests();
        ForgetAfterVisits();
        Unseen.UnionWith(typeof(GameWindows).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(FrameContentViewAbstract)) && !type.IsAbstract).Select(type => type.Name));
        Unseen.UnionWith(Tables.fieldData.values.Select(place => place.field_jname));
        _isBegun = true;
    }

    /// <summary>Does an errand. Two of three are disturbed, and then dropped sooner or later.</summary>
    void Run((string name, Action run) errand)
    {
        Note(errand.name);
        Tidy();
        _had = Belongings;
        var isQuiet = _chance.Next(3) == 0;
        if (!isQuiet)
            PlanAhead();
        var (begun, ended) = Tally.GetValueOrDefault(errand.name);
        try
        {
            GetOff();
            errand.run();
            ended += isQuiet ? 1 : 0;
        }
        catch (Dropped)
        {
        }
        catch (Exception fault)
        {
            // Some places are dangerous.
            if (isQuiet && !(Own.Exists() && Own.isDead))
                Fault("An errand comes to its end", $"{errand.name}: {fault.Message.Split('\n')[0]}",
                    $"{Describe()}{fault.StackTrace?.Split('\n').FirstOrDefault(line => line.Contains(nameof(EverydayLife)))}");
        }
        Tally[errand.name] = (begun + (isQuiet ? 1 : 0), ended);
        _ahead.Clear();
        _taps = false;
        _friend?.Heard<PingResponsePacket>();
        foreach (var key in Hands)
            Input.SetKey(key, false);
        if (Own.Exists())
        {
            Own.autoGuideController.StopNode(false);
            Own.goal = null;
        }
        // What chance brings later does not hang on how long this took.
        _chance = new(1000 * seed + ++_errand);
    }

    protected override void Step()
    {
        base.Step();
        if (!_isBegun)
            return;
        WatchCrossings();
        GreetFriend();
        TapNotice();
        WatchWords();
        foreach (var page in Scenes.FindComponents<FrameContentViewAbstract>())
            Unseen.Remove(page.GetType().Name);
        if (SceneManager.inst.currentField is { } place)
            Unseen.Remove(place.field_jname);
        if (_ahead.TryPeek(out var next) && Clock.Now > next.time)
        {
            _ahead.Dequeue();
            next.happens();
        }
    }

    void Note(string what) => _done.Add(string.Create(CultureInfo.InvariantCulture, $"{Clock.Now / 60:0.00} {what}"));

    /// <param name="rule">What must hold.</param>
    /// <param name="what">What is told once.</param>
    /// <param name="values">What may be another each time.</param>
    void Fault(string rule, string what, string values = "")
    {
        if (!_known.Add($"{rule}: {what}"))
            return;
        Faults.Add(string.Create(CultureInfo.InvariantCulture, $"""
            {rule}: {what}{(values.Length > 0 ? $"\n    {values}" : "")}
                seed {seed}, minute {Clock.Now / 60:0.0}, {SceneManager.inst.currentField?.field_jname}, level {Mine.Level}, job {Mine.Job}
                before: {string.Join(", ", _done.TakeLast(Remembered)).ReplaceLineEndings(" ")}
                told: {string.Join(" / ", Messages.TakeLast(2)).ReplaceLineEndings(" ")}
                again: dotnet run -c Release --project bench/Lives -- --always {seed}
            """));
    }

    /// <summary>Something has come between, and the errand is forgotten.</summary>
    sealed class Dropped : Exception;
}
