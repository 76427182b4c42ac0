/// <summary>Synchronises the animations of a map with the server's clock, so that all players see the same.</summary>
public sealed class SyncTimeAnimation : Component
{
    /// <summary>Seconds after which the animations repeat.</summary>
    [Bound] public float _timeSec;
    [Bound] public List<Animator> _animations = [];

    public bool isUsable => _timeSec > 0 && _animations.Count > 0;

    /// <summary>Shows the animations at a given time. Only its minutes and seconds are used.</summary>
    public void Seek(DateTime moment)
    {
        var time = GetSyncTime(moment, _timeSec);
        foreach (var animation in _animations)
        {
            if (animation.Current is not { } state)
                continue;
            state.Time = time;
            animation.Sample();
        }
    }

    public static float GetSyncTime(DateTime moment, float length) => (float)((moment.Minute * 60 + moment.Second + moment.Millisecond * 0.001) % length);
}
