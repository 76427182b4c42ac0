namespace Engine;

/// <summary>Something a task can wait for with yield return.</summary>
public interface IWait
{
    /// <summary>Whether the wait is over.</summary>
    bool IsDone { get; }
}

/// <summary>Waits for seconds of game time.</summary>
public sealed class Seconds(double seconds) : IWait
{
    readonly double _until = Clock.GameTime + seconds;
    public bool IsDone => Clock.GameTime >= _until;
}

/// <summary>Waits for some seconds of real time, which also passes while game time stands still.</summary>
public sealed class RealSeconds(double seconds) : IWait
{
    readonly double _until = Clock.Now + seconds;
    public bool IsDone => Clock.Now >= _until;
}

/// <summary>Waits until a condition holds; it is asked once a frame.</summary>
public sealed class Until(Func<bool> condition) : IWait
{
    public bool IsDone => condition();

    /// <summary>Waits until an object is destroyed, such as a window that the player closes.</summary>
    public static Until Gone(EngineObject? thing) => new(() => !thing.Exists());
}

/// <summary>Waits until the picture of this frame is drawn.</summary>
public sealed class EndOfFrame : IWait
{
    public static readonly EndOfFrame Wait = new();
    EndOfFrame() { }
    public bool IsDone => GameLoop.Phase == Phase.EndOfFrame;
}
