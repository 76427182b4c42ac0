using System.Globalization;

/// <summary>
/// Measures the longest single frames in situations where much happens at once. Players notice a long frame as a stutter.
/// </summary>
static class WaitFigures
{
    public const string Word = "waits";

    /// <summary>
    /// Runs the measurement in a new process, because a situation takes its full time only when it first occurs in a process.
    /// </summary>
    public static IEnumerable<Figure> Take()
    {
        using var player = System.Diagnostics.Process.Start(new System.Diagnostics.ProcessStartInfo("dotnet", [typeof(WaitFigures).Assembly.Location, Word]) { RedirectStandardOutput = true })!;
        while (player.StandardOutput.ReadLine() is { } line)
        {
            if (line.Split('\t') is [var what, var value, var unit, var limit])
                yield return new(what, Number(value), unit, Number(limit));
        }

        static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);
    }

    /// <summary>Plays through all situations and prints a line for each measurement.</summary>
    public static void Play()
    {
        using var player = new Player();
    }

    static void Say(string what, double value, string unit, double limit) =>
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{what}\t{value:0.##}\t{unit}\t{limit}"));

    sealed class Player : HuntJourney
    {
        const int Things = 500, Rounds = 6;
        const double Jerk = 50;

        static readonly MainMenuExec.UIManagerKind[] Windowless =
            [MainMenuExec.UIManagerKind.LOG_OUT, MainMenuExec.UIManagerKind.INFORMATION, MainMenuExec.UIManagerKind.CHANNEL];

        (double Time, string Where) _longest;
        string _where = "";
        long _begun = System.Diagnostics.Stopwatch.GetTimestamp();
        bool _isSeen;

        public Player()
        {
            Tell("Longest frame from the start to the title");
            foreach (var (constant, value) in new[] { ("BagLimitBase", "1500"), ("BagWeightBase", "100000") })
                Set(constant, value);
            EnterField();
            Tell("Longest frame on the way into the town");
            foreach (var kind in Server.Tables.itemData.values.Where(item => item.maxStack == 1).Take(Things))
                OnServer!.Bag.Add(kind, 1);
            Found(OnServer!);
            Pass(2);
            _longest = default;
            OpenAll();
            Tell("Longest frame when a window opens for the first time");
            OpenAll();
            Tell("and for the second time");
            WalkToMeadow();
            Tell("Longest frame on the way to the next field");
            Fight(Dewbell);
            Pass(1);
            Tell("Longest frame of the first fight");

            var town = SceneManager.portalManager.Portal[0].m_toFieldNo;
            var before = 0.0;
            for (var round = 0; round < Rounds; round++)
            {
                GoThroughPortal(town);
                OpenAll();
                Rest();
                WalkToMeadow();
                Rest();
                // The first round fills the caches, so only memory growth in later rounds counts as a leak.
                if (round == 0)
                    before = Live();
            }
            Say("Memory that a round through fields and windows leaves behind", (Live() - before) / (Rounds - 1), "MB", 0.5);
        }

        protected override IDrawDevice MakeDevice()
        {
            // Lets the clock run on within a frame, because work that is split over several frames checks the time to know when to pause.
            Clock.Follow(() => Clock.Now + System.Diagnostics.Stopwatch.GetElapsedTime(_begun).TotalSeconds, Clock.LocalTime);
            GameLoop.Add(Phase.Input, () => _begun = System.Diagnostics.Stopwatch.GetTimestamp());
            GameLoop.Add(Phase.EndOfFrame, () =>
            {
                var time = System.Diagnostics.Stopwatch.GetElapsedTime(_begun).TotalMilliseconds;
                if (_isSeen && time > _longest.Time)
                    _longest = (time, _where);
                // Frames before the logo are not measured: the window is still empty, so nobody notices a long one.
                _isSeen |= Scenes.Active.Name == "SceneGameLogo";
            });
            return base.MakeDevice();
        }

        static double Live()
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
            GC.Collect();
            return GC.GetTotalMemory(forceFullCollection: true) / 1e6;
        }

        void Tell(string what)
        {
            Say(_longest.Where.Length > 0 ? $"{what}, {_longest.Where}" : what, _longest.Time, "ms", Jerk);
            _longest = default;
            _where = "";
        }

        void OpenAll()
        {
            foreach (var kind in Enum.GetValues<MainMenuExec.UIManagerKind>().Where(MainMenuExec.HasWindow).Except(Windowless))
            {
                _where = $"{kind}";
                Until(() => UIManager.mainMenuActive && !GameSystem.inst.nowWindowManager.Exists(), "a free screen", seconds: 20);
                MainMenuExec.CreateUIManager(kind);
                Pass(1);
                GameSystem.inst.nowWindowManager?.Destroy();
                Pass(0.2);
            }
            _where = "the map";
            Press(KeyCode.M, 0.1);
            Pass(1);
            Press(KeyCode.M, 0.1);
            Pass(0.5);
            _where = "";
        }
    }
}
