namespace Engine;

/// <summary>Something a task can wait for with yield return.</summary>
public interface IWait
{
    /// <summary>True from the moment in which the task may go on.</summary>
    bool IsDone { get; }
}

/// <summary>Waits for seconds of game time.</summary>
public sealed class Seconds(double seconds) : IWait
{
    readonly double _until = Clock.GameTime + seconds;
    public bool IsDone => Clock.GameTime >= _until;
}

/// <summary>Waits for seconds that go on while game time stands still.</summary>
public sealed class RealSeconds(double seconds) : IWait
{
    readonly double _until = Clock.Now + seconds;
    public bool IsDone => Clock.Now >= _until;
}

/// <summary>Waits until a condition holds; it is asked once a frame.</summary>
public sealed class Until(Func<bool> condition) : IWait
{
    public bool IsDone => condition();

    /// <summary>Waits until an object is destroyed, as a window is when the player leaves it.</summary>
    public static Until Gone(EngineObject? thing) => new(() => !thing.Exists());
}

/// <summary>Waits until the picture of this frame is drawn.</summary>
public sealed class EndOfFrame : IWait
{
    public static readonly EndOfFrame Wait = new();
    EndOfFrame() { }
    public bool IsDone => GameLoop.Phase == Phase.EndOfFrame;
}
