using System.Globalization;
using System.Runtime.CompilerServices;

// Tests must not run at the same time, because they share the engine, the texts and the tables.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Engine.Tests;

/// <summary>
/// Base class for tests that use the engine. The engine's state is shared by the whole process, so these tests run one after another, and
/// each starts with a fresh state.
/// </summary>
[Collection("engine")]
public abstract partial class EngineTest : IDisposable
{
    protected readonly List<LogLine> Logged = [];

    protected EngineTest()
    {
        BeginAnew();
        Log.Written += Logged.Add;
    }

    public virtual void Dispose()
    {
        BeginAnew();
        Log.Written -= Logged.Add;
        GC.SuppressFinalize(this);
    }

    /// <summary>Sets American number and date formats, whatever the machine's language is.</summary>
    [ModuleInitializer]
    internal static void ChooseCulture() => CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("en-US");

    static void BeginAnew()
    {
        GameLoop.Reset();
        Engine.Templates.Clear();
        Input.Reset();
        Preferences.Unload();
        UserFolders.Use(null);
        UserFolders.IsVisit = false;
        HttpHosts.Visited = null;
        GameRandom.Seed(1);
        Screen.Main = new();
        Device.Main = new TestMachine();
        ProgramFiles.Folder = AppContext.BaseDirectory;
        AudioMixer.Volume = 1;
        ForgetGame();
    }

    /// <summary>Also resets the game's state, in test projects that include the game.</summary>
    static partial void ForgetGame();
}
