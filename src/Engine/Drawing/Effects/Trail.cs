namespace Engine;

/// <summary>
/// A trail of light behind a moving object: a band of fixed width, or the area that an edge such as a blade sweeps. It vanishes when
/// disabled.
/// </summary>
[HookOrder(Late = 1000)]
public sealed partial class Trail : Renderer
{
    record struct Step(Vector3 Place, Vector3 Other, double Time);

    readonly List<Step> _steps = [];

    /// <summary>Seconds after which a part of the trail has faded completely.</summary>
    [Bound] public float Seconds = 0.3f;

    [Bound] public float StartWidth = 0.2f;
    [Bound] public float EndWidth;

    /// <summary>Other end of the edge that sweeps the trail, such as the tip of a blade; null for a band of fixed width.</summary>
    [Bound] public SceneObject? Tip;

    /// <summary>Removes the existing trail.</summary>
    public void Clear() => _steps.Clear();

    protected override void OnDisable()
    {
        base.OnDisable();
        Clear();
    }

    protected override void OnLateUpdate()
    {
        var old = 0;
        while (old < _steps.Count && AgeOf(_steps[old]) > Seconds)
            old++;
        _steps.RemoveRange(0, old);
        var place = Transform.Position;
        var other = Tip.Exists() ? Tip.Transform.Position : place;
        if (_steps.Count == 0 || _steps[^1].Place != place || _steps[^1].Other != other)
            _steps.Add(new(place, other, Clock.GameTime));
    }

    /// <summary>Adds all edges of the trail to its mesh, from the newer end to the older one.</summary>
    void Build(Seen seen)
    {
        // A trail that has just begun also fades towards its older end, which would otherwise look cut off.
        var longest = _steps.Count > 0 ? Math.Clamp(AgeOf(_steps[0]), 0.001f, Seconds) : Seconds;
        for (var i = _steps.Count - 1; i >= 0; i--)
        {
            var (place, other, _) = _steps[i];
            var age = Math.Clamp(AgeOf(_steps[i]) / longest, 0, 1);
            if (Tip.Exists())
                AddEdge(place, other, age);
            else
                AddPoint(place, _steps[Math.Min(i + 1, _steps.Count - 1)].Place - _steps[Math.Max(i - 1, 0)].Place, float.Lerp(StartWidth, EndWidth, age), age, seen.Eye);
        }
    }

    static float AgeOf(in Step step) => (float)(Clock.GameTime - step.Time);
}
