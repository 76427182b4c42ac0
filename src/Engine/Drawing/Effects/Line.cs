namespace Engine;

/// <summary>A line through points of the world.</summary>
public sealed class Line : Ribbon
{
    [Bound] public List<Vector3> Points = [];
    [Bound] public float Width = 0.05f;

    private protected override void Build(Seen seen)
    {
        for (var i = 0; i < Points.Count; i++)
        {
            var along = Points[Math.Min(i + 1, Points.Count - 1)] - Points[Math.Max(i - 1, 0)];
            AddPoint(Points[i], along, Width, i / MathF.Max(1, Points.Count - 1), seen.Eye);
        }
    }
}
