/// <summary>
/// Keeps a notice at the top of the screen. While a window is open, the notice is at the bottom, so that it does not cover the window's
/// title.
/// </summary>
public sealed class NoticeEdge : Component
{
    /// <summary>Distance from the bottom of the screen to the notice.</summary>
    const float Margin = 6;

    float _top, _place;
    bool _isLow;

    /// <summary>Number of open windows with a title at the top of the screen.</summary>
    public static int windowCount { get; set; }

    /// <summary>Whether buttons fill the screen down to its bottom, so that there is no space for notices.</summary>
    public static bool isScreenFull { get; set; }

    /// <summary>Whether the large map is open, which reaches up to the top of the screen.</summary>
    public static bool isMapLarge { get; set; }

    /// <summary>Height of the line of text that the tutorial shows at the bottom of the screen.</summary>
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
