using System.Globalization;
using System.Runtime.CompilerServices;

// No tests may run at the same time, since they share texts and tables as well as the engine.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Engine.Tests;

/// <summary>
/// Base of tests that use the engine. Its state belongs to the whole process, so these tests run one after another, each with a fresh
/// state.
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

    /// <summary>Uses American formats of numbers and dates, whatever the machine's language is.</summary>
    [ModuleInitializer]
    internal static void ChooseCulture() => CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("en-US");

    static void BeginAnew()
    {
        GameLoop.Reset();
        Engine.Templates.Clear();
        Input.Reset();
        Preferences.Unload();
        UserFolders.Use(null);
        GameRandom.Seed(1);
        Screen.Main = new();
        Device.Main = new TestMachine();
        ProgramFiles.Folder = AppContext.BaseDirectory;
        AudioMixer.Volume = 1;
        ForgetGame();
    }

    /// <summary>Resets the state of the game as well, in test projects that have one.</summary>
    static partial void ForgetGame();
}
