namespace Engine;

/// <summary>
/// Finds the control to which an arrow key or a game pad leads: the nearest one in this direction, where the distance to the side counts
/// twice. Some controls count as one thing on the way:
/// <para>A list, and every other <see cref="FocusGroup"/>. Keys leave it only if nothing inside lies ahead, and then reach what lies beyond
/// its edge. From the side, they enter a list at its chosen row.</para>
/// <para>A row with the buttons on it. Left and right lead along the row, up and down to the same button of the next row.</para>
/// </summary>
/// <param name="from">Selected control.</param>
/// <param name="way">Direction on the screen.</param>
/// <param name="findsBars">Whether the keys also lead to scroll bars.</param>
ref struct FocusFinder(Selectable from, Vector2 way, bool findsBars)
{
    const float Sideways = 2, Uncentred = 0.1f;

    /// <summary>Pixels by which two controls may overlap if one of them still counts as behind the other.</summary>
    const float Overlap = 8;

    /// <summary>
    /// Difference up to which two distances are equal. The last control is then selected, which is the main button in dialogs.
    /// </summary>
    const float Same = 0.01f;

    // All areas are turned so that the way leads to the right: X is the distance ahead, Y the distance to the side.
    readonly Rectangle _start = Turned(from.Object, way);

    SceneObject? _nearest;
    float _distance;

    /// <summary>Returns the control that keys reach from another one in a direction; null if there is none.</summary>
    public static Selectable? Find(Selectable from, MoveDirection direction)
    {
        var way = direction switch
        {
            MoveDirection.Left => -Vector2.UnitX,
            MoveDirection.Up => Vector2.UnitY,
            MoveDirection.Right => Vector2.UnitX,
            MoveDirection.Down => -Vector2.UnitY,
            _ => Vector2.Zero,
        };
        if (way == Vector2.Zero || !from.Object.HasRect)
            return null;
        from.Object.GetAbove<ScrollView>()?.CatchUp();
        // A text's scroll bar is only needed by players who want to read on, and not on the way to the controls beside the text.
        return (way.X == 0 ? null : new FocusFinder(from, way, findsBars: false).Find()) ?? new FocusFinder(from, way, findsBars: true).Find();
    }

    /// <summary>Whether a control or group is scrolled out of the view of its list. The list's scroll bars never are.</summary>
    public static bool IsScrolledAway(SceneObject part) => part.Get<Selectable>() is not ScrollBar
        && part.Parent?.GetAbove<ScrollView>() is { } list && !AreaOf(list.View.Object).Contains(AreaOf(part).Center);

    /// <summary>Returns the area of the screen that a part covers.</summary>
    public static Rectangle AreaOf(SceneObject part)
    {
        var (min, max) = ScreenSpace.AreaOf(part.Rect, part.GetAbove<Canvas>()?.Camera);
        return Rectangle.Between(min, max);
    }

    Selectable? Find()
    {
        var row = from.Object.Parent?.GetAbove<Selectable>() is { CanBeReached: true } above ? above.Object : null;
        if (way.X != 0 && FindOnRow(row) is { } neighbour)
            return neighbour.Get<Selectable>();
        // Leaves one group after the other until something lies ahead.
        var edge = _start;
        var part = row ?? from.Object;
        while (true)
        {
            var group = part.Parent?.GetAbove<FocusGroup>()?.Object;
            if (Enter(FindNearest(group, edge, part)) is { } next)
                return (row is not null && way.Y != 0 ? FindNearest(next) ?? next : next).Get<Selectable>();
            if (group is null || group.Get<FocusScope>() is not null)
                return null;
            part = group;
            // A control that cannot be reached itself belongs to a window that is closing, whose edges no longer matter.
            if (from.CanBeReached)
                edge = Turned(group, way);
        }
    }

    // From a row, the buttons on it are reached from its middle. From the first button, the opposite direction leads back to the row.
    SceneObject? FindOnRow(SceneObject? row) =>
        row is null ? FindNearest(from.Object, _start with { X = _start.Center.X, Width = 0 })
        : FindNearest(row, _start) ?? (Turned(row, way).Center.X > _start.XMax ? row : null);

    /// <summary>Returns the control at which the keys enter a group, or the control itself.</summary>
    SceneObject? Enter(SceneObject? part)
    {
        while (part?.Get<FocusGroup>() is { } group)
            part = way.X != 0 && group is ScrollView { ChosenRow: { } chosen } && chosen.Exists() && chosen.CanBeReached && !IsScrolledAway(chosen.Object)
                ? chosen.Object : FindNearest(part);
        return part;
    }

    /// <summary>Returns the nearest control or group below an object, or on the whole screen.</summary>
    /// <param name="edge">Edge beyond which it must lie; null for all that are visible.</param>
    SceneObject? FindNearest(SceneObject? below, Rectangle? edge = null, SceneObject? except = null)
    {
        _nearest = null;
        _distance = float.MaxValue;
        // In lists, and from the buttons in a window's corner, players expect left and right to stay in the same row.
        var keepsToRow = way.X != 0 && (from.Navigation.Mode == NavigationMode.Row || below?.Get<ScrollView>() is { Horizontal: false });
        if (below is not null)
            Compare(below, edge, except, keepsToRow);
        else
        {
            for (var i = 0; i < Canvas.All.Count; i++)
                Compare(Canvas.All[i].Object, edge, except, keepsToRow);
        }
        return _nearest;
    }

    void Compare(SceneObject parent, Rectangle? edge, SceneObject? except, bool keepsToRow)
    {
        for (var i = 0; i < parent.Children.Count; i++)
        {
            var part = parent.Children[i];
            if (!part.Active || part == except || part == from.Object)
                continue;
            var isGroup = part.Get<FocusGroup>() is not null;
            if (!isGroup && !IsFound(part))
            {
                Compare(part, edge, except, keepsToRow);
                continue;
            }
            var area = Turned(part, way);
            var distance = DistanceTo(area, edge ?? _start);
            if (distance < _distance + Same && (edge is { } limit ? IsBeyond(limit, part, area, keepsToRow) : !IsScrolledAway(part)) && (!isGroup || HasControl(part)))
                (_nearest, _distance) = (part, distance);
        }
    }

    readonly bool IsBeyond(Rectangle edge, SceneObject part, Rectangle area, bool keepsToRow)
    {
        if (area.Center.X <= edge.XMax)
            return false;
        if (Aside(area, edge) <= 0)
            return true;
        // Off to the side, it must lie beyond the edge as a whole; otherwise, it is beside the selected control. Left and right never lead
        // to buttons in a window's corner that are off to the side.
        return area.X >= edge.XMax - Overlap && !keepsToRow && (way.X == 0 || part.Get<Selectable>()?.Navigation.Mode != NavigationMode.Row);
    }

    // Of several controls that are equally far ahead, the one in front of the selected control's middle is nearest.
    readonly float DistanceTo(Rectangle area, Rectangle edge)
    {
        var middle = _start.Center.Y;
        var shift = Math.Abs(Math.Clamp(middle, area.Y, area.YMax) - middle) + Math.Abs(area.Center.Y - middle) * Uncentred;
        return Math.Max(0, area.X - edge.XMax) + Aside(area, _start) * Sideways + shift * Uncentred;
    }

    readonly bool HasControl(SceneObject group)
    {
        for (var i = 0; i < group.Children.Count; i++)
        {
            var part = group.Children[i];
            if (part.Active && (IsFound(part) && !IsScrolledAway(part) || HasControl(part)))
                return true;
        }
        return false;
    }

    readonly bool IsFound(SceneObject part) =>
        part.HasRect && part.Get<Selectable>() is { CanBeReached: true } control && (findsBars || control is not ScrollBar);

    static float Aside(Rectangle area, Rectangle edge) => Math.Max(0, Math.Max(area.Y - edge.YMax, edge.Y - area.YMax));

    static Rectangle Turned(SceneObject part, Vector2 way)
    {
        var area = AreaOf(part);
        var (one, other) = (Turned(area.Min, way), Turned(area.Max, way));
        return Rectangle.Between(Vector2.Min(one, other), Vector2.Max(one, other));
    }

    static Vector2 Turned(Vector2 point, Vector2 way) => new(Vector2.Dot(way, point), way.X != 0 ? point.Y : point.X);
}
