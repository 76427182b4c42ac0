namespace Engine;

/// <summary>A condition that a coroutine can wait for with yield return.</summary>
public interface IWait
{
    /// <summary>Whether the wait is over.</summary>
    bool IsDone { get; }
}

/// <summary>Waits for a number of seconds of game time.</summary>
public sealed class Seconds(double seconds) : IWait
{
    readonly double _until = Clock.GameTime + seconds;
    public bool IsDone => Clock.GameTime >= _until;
}

/// <summary>Waits for a number of seconds of real time, which also passes while game time is paused.</summary>
public sealed class RealSeconds(double seconds) : IWait
{
    readonly double _until = Clock.Now + seconds;
    public bool IsDone => Clock.Now >= _until;
}

/// <summary>Waits until a condition is true. The condition is checked once a frame.</summary>
public sealed class Until(Func<bool> condition) : IWait
{
    public bool IsDone => condition();

    /// <summary>Waits until an object is destroyed, such as a window that the player closes.</summary>
    public static Until Gone(EngineObject? thing) => new(() => !thing.Exists());
}

/// <summary>Waits until this frame has been drawn.</summary>
public sealed class EndOfFrame : IWait
{
    public static readonly EndOfFrame Wait = new();
    EndOfFrame() { }
    public bool IsDone => GameLoop.Phase == Phase.EndOfFrame;
}
