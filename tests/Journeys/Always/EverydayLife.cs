using System.Globalization;
using GELM;

/// <summary>
/// A simulated player who does errands (tasks such as buying or fighting), clicks at random and is interrupted by all kinds of events.
/// Meanwhile the rules that must always hold are checked, and each fault is reported once. The same seed repeats the same actions.
/// </summary>
public sealed partial class EverydayLife(int seed) : BagJourney
{
    /// <summary>Number of recent actions that a fault report lists.</summary>
    const int Remembered = 12;

    readonly List<string> _done = [];
    readonly HashSet<string> _known = [];
    Random _chance = new(seed);
    int _errand;
    int[] _jobs = [];
    bool _isBegun, _hasDied, _isHostGone;

    /// <summary>Broken rules, each with the command that repeats the run in which it was found.</summary>
    public List<string> Faults { get; } = [];

    /// <summary>Only errands whose names contain this text are done. Empty for all errands.</summary>
    public string Only { get; init; } = "";

    /// <summary>Errands from which the simulated player chooses.</summary>
    public (string name, Action run)[] Wanted => Array.FindAll(Errands, errand => errand.name.Contains(Only, StringComparison.Ordinal));

    /// <summary>For each errand, how many times it began without an interruption, and how many times it was completed.</summary>
    public SortedDictionary<string, (int begun, int ended)> Tally { get; } = [];

    /// <summary>Pages of windows and maps that were never visited.</summary>
    public SortedSet<string> Unseen { get; } = [];

    /// <summary>
    /// Date and time at which the run starts, chosen by its seed: any day of the year at noon, an evening with tournaments and sieges, just
    /// before midnight, or before 04:00, when the game's day begins.
    /// </summary>
    protected override DateTime Beginning => new DateTime(2027, 1, 1, 12, 0, 0).AddDays(seed * 53 % 364).AddHours(((double[])[0, 7.9, 11.9, 15.9])[seed % 4]);

    Player Me => OnServer!;
    Character Mine => Server.Characters.Find(Chosen.PlayerNo)!;
    GlobalResources Tables => Server.Tables;

    /// <summary>Plays for a number of minutes of game time, or until the player cannot continue.</summary>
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

    /// <summary>Creates a character of a random level, with the quests, skills and gear of the levels below.</summary>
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
        TakeDevices();
        EnterField();
        Net.SendPacket(new EquipPutOnRequestPacket(Get(Me, item => item.isWeapon && IsFit(item)), EquipPutOnRequestPacket.EquipPoint.Auto, 0));
        WatchRequests();
        ForgetAfterVisits();
        Unseen.UnionWith(typeof(GameWindows).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(FrameContentViewAbstract)) && !type.IsAbstract).Select(type => type.Name));
        Unseen.UnionWith(Tables.fieldData.values.Select(place => place.field_jname));
        _isBegun = true;
    }

    /// <summary>Does an errand. Two of three errands are interrupted and end early.</summary>
    void Run((string name, Action run) errand)
    {
        Note(errand.name);
        Tidy();
        _had = Belongings;
        _hasDied = false;
        var isQuiet = _chance.Next(3) == 0;
        if (!isQuiet)
            PlanAhead();
        var (begun, ended) = Tally.GetValueOrDefault(errand.name);
        var battle = OnServer is { Field: { IsBattle: true, Room: { IsPlaying: true } room } } ? room : null;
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
            // Ignores errands during which the character has died, because that may happen on dangerous maps and closes windows. The same
            // applies if the character had to leave the home of a friend who has just been deleted, or if a battle has ended.
            if (isQuiet && !_hasDied && !_isHostGone && battle is not { IsPlaying: false })
                Fault("An errand comes to its end", $"{errand.name}: {fault.Message.Split('\n')[0]}",
                    $"{Describe()}{fault.StackTrace?.Split('\n').FirstOrDefault(line => line.Contains(nameof(EverydayLife)))}");
        }
        Tally[errand.name] = (begun + (isQuiet ? 1 : 0), ended);
        _isHostGone &= !isQuiet;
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
        // Uses new random numbers for each errand, so that the duration of the previous errand has no influence.
        _chance = new(1000 * seed + ++_errand);
    }

    protected override void Step()
    {
        base.Step();
        if (!_isBegun)
            return;
        _hasDied |= Own.Exists() && Own.isDead;
        WatchCrossings();
        WatchBattle();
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

    /// <param name="rule">Rule that was broken.</param>
    /// <param name="what">Description of the fault; each is reported once.</param>
    /// <param name="values">Details that may differ each time.</param>
    void Fault(string rule, string what, string values = "")
    {
        if (!_known.Add($"{rule}: {what}"))
            return;
        Faults.Add(string.Create(CultureInfo.InvariantCulture, $"""
            {rule}: {what}{(values.Length > 0 ? $"\n    {values}" : "")}
                seed {seed}, minute {Clock.Now / 60:0.0}, {SceneManager.inst.currentField?.field_jname}, level {Mine.Level}, job {Mine.Job}
                before: {string.Join(", ", _done.TakeLast(Remembered)).ReplaceLineEndings(" ")}
                told: {string.Join(" / ", Messages.TakeLast(2)).ReplaceLineEndings(" ")}
                again: dotnet run -c Release --project bench/Lives -- --always {seed}{(Only.Length > 0 ? $" 1 20 {Only}" : "")}
            """));
    }

    /// <summary>Exception that ends an errand after an interruption.</summary>
    sealed class Dropped : Exception;
}
