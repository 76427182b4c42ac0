using System.Globalization;
using System.Runtime.CompilerServices;

// What tests share is not the engine alone, but texts and tables as well.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Engine.Tests;

/// <summary>The engine's state is the process's: such tests run one after another, each as if the process had just begun.</summary>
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

    /// <summary>Whoever tests may write numbers and dates in another way.</summary>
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

    /// <summary>The tests of a game have its own state to forget.</summary>
    static partial void ForgetGame();
}
