namespace Morvik.AutoGuide;

// Whoever stands behind a rock stays the nearest: without a memory one would run against the rock for ever.
public partial class AutoGuideController
{
    const double LeftAloneTime = 15;

    readonly Dictionary<FieldPlayerController, double> _leftAlone = [];

    /// <summary>Thinks of others for a while.</summary>
    public void LeaveAlone(FieldPlayerController target)
    {
        foreach (var (other, until) in _leftAlone)
        {
            if (until < Clock.Now)
                _leftAlone.Remove(other);
        }
        _leftAlone[target] = Clock.Now + LeftAloneTime;
    }

    public bool IsLeftAlone(FieldPlayerController target) => _leftAlone.TryGetValue(target, out var until) && Clock.Now < until;
}
