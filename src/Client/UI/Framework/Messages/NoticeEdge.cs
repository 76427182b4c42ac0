/// <summary>Keeps a notice at the upper edge of the screen, and at the lower one while a window is open: there it hides neither title nor text.</summary>
public sealed class NoticeEdge : Component
{
    /// <summary>From the lower edge of the screen to the notice.</summary>
    const float Margin = 6;

    float _top, _place;
    bool _isLow;

    /// <summary>How many windows with a title at the upper edge are open.</summary>
    public static int windowCount { get; set; }

    /// <summary>Whether buttons reach down to the lower edge, so that there is no room for notices.</summary>
    public static bool isScreenFull { get; set; }

    /// <summary>Whether the map lies over the field, up to the upper edge.</summary>
    public static bool isMapLarge { get; set; }

    /// <summary>How high the line is that a lesson writes at the lower edge.</summary>
    public static float lessonHeight { get; set; }

    protected override void OnCreate()
    {
        _top = Object.Rect.AnchoredPosition.Y;
        _place = _top;
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        var isLow = windowCount > 0 || isMapLarge;
        var place = isLow ? Margin + lessonHeight : _top;
        if (_isLow == isLow && _place == place)
            return;
        _isLow = isLow;
        _place = place;
        var rect = Object.Rect;
        var edge = _isLow ? 0 : 1;
        rect.AnchorMin = rect.AnchorMin with { Y = edge };
        rect.AnchorMax = rect.AnchorMax with { Y = edge };
        rect.Pivot = rect.Pivot with { Y = edge };
        rect.AnchoredPosition = rect.AnchoredPosition with { Y = place };
        if (Get<VerticalGroup>() is { } lines)
            lines.ChildAlignment = _isLow ? Alignment.LowerCenter : Alignment.UpperCenter;
    }
}
