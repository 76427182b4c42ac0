namespace GELM;

/// <summary>Darkens the whole screen except for one area.</summary>
public sealed class Unmask : Component
{
    const float Distance = 12;

    /// <summary>Soft edge around the area that stays bright.</summary>
    [Bound] LayoutRect _hole = null!;

    /// <summary>Dark areas around the bright one: to its left and right, below and above it.</summary>
    [Bound] Button[] _sides = [];

    public GameEvent onClick { get; } = new();

    public void Fit(LayoutRect target)
    {
        var camera = CanvasManager.instance.uiCamera;
        Span<Vector3> corners = stackalloc Vector3[4];
        target.GetWorldCorners(corners);
        if (!ScreenSpace.TryGetLocal(Object.Rect, ScreenSpace.FromWorld(corners[0], camera), camera, out var least)
            || !ScreenSpace.TryGetLocal(Object.Rect, ScreenSpace.FromWorld(corners[2], camera), camera, out var most))
            return;
        var all = Object.Rect.Area;
        var start = new Vector2(all.X, all.Y);
        var end = new Vector2(all.X + all.Width, all.Y + all.Height);
        var min = least - new Vector2(Distance);
        var max = most + new Vector2(Distance);
        Place(_hole, min, max);
        Place(_sides[0].Object.Rect, start, new(min.X, end.Y));
        Place(_sides[1].Object.Rect, new(max.X, start.Y), end);
        Place(_sides[2].Object.Rect, new(min.X, start.Y), new(max.X, min.Y));
        Place(_sides[3].Object.Rect, new(min.X, max.Y), new(max.X, end.Y));
    }

    protected override void OnCreate()
    {
        foreach (var side in _sides)
            side.OnClick.Add(onClick.Raise);
    }

    static void Place(LayoutRect rect, Vector2 min, Vector2 max)
    {
        rect.SizeDelta = Vector2.Max(max - min, Vector2.Zero);
        rect.LocalPosition = new((min + max) / 2, 0);
    }
}
