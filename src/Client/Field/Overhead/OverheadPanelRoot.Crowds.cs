namespace OverheadPanel;

// In a crowd names make room for each other. Those of people, things and portals rise; of players and monsters behind others only the hit points stay.
// Behind buttons and bars of the main screen all of it fades.
public partial class OverheadPanelRoot
{
    /// <summary>Names that are covered come back only when there is more room, or they would flicker.</summary>
    const float roomToReturn = 8;

    /// <summary>Names fade before they touch a button, whose caption and key may stand out a little.</summary>
    const float roomAroundButtons = 16;

    readonly List<(OverheadPanelAbstract panel, Rectangle area, float depth)> _shown = [];
    readonly List<Rectangle> _taken = [], _buttons = [];

    static bool IsScreenShown => UIManager.inst.mainUI is { active: true, visible: true };

    void Show(OverheadPanelAbstract panel, Vector2 place, float depth)
    {
        var room = panel.room;
        _shown.Add((panel, room with { X = place.X + room.X, Y = place.Y + room.Y }, panel is OverheadPanelFPC { isForemost: true } ? 0 : depth));
    }

    void MakeRoom(bool isAtOnce)
    {
        _shown.Sort(static (a, b) => a.depth.CompareTo(b.depth));
        _taken.Clear();
        Rectangle? fought = null;
        foreach (var (panel, area, _) in _shown)
        {
            if (panel is OverheadPanelFPC { isForemost: true })
                _taken.Add(area);
            if (panel is OverheadPanelFPC { isFought: true })
                fought = area;
        }
        foreach (var (panel, area, _) in _shown)
        {
            if (panel is not OverheadPanelSign sign)
                continue;
            var height = Rise(area);
            sign.MakeRoom(height - area.Y, IsBehindButton(area with { Y = height }), isAtOnce);
        }
        foreach (var (panel, area, _) in _shown)
        {
            if (panel is not OverheadPanelFPC character)
                continue;
            var margin = character.isCovered ? roomToReturn : 0;
            // Players know their own names.
            var isCovered = character.isOwn ? fought is { } other && Overlap(area, other, margin) : !character.isForemost && IsCovered(area, margin);
            character.MakeRoom(isCovered, IsBehindButton(area));
        }
    }

    float Rise(Rectangle area)
    {
        for (var i = 0; i < _taken.Count; i++)
        {
            if (Overlap(area, _taken[i], 0))
                (area, i) = (area with { Y = _taken[i].YMax }, -1);
        }
        _taken.Add(area);
        return area.Y;
    }

    bool IsCovered(Rectangle area, float margin)
    {
        foreach (var taken in _taken)
        {
            if (Overlap(area, taken, margin))
                return true;
        }
        _taken.Add(area);
        return false;
    }

    bool IsBehindButton(Rectangle area)
    {
        foreach (var button in _buttons)
        {
            if (Overlap(area, button, roomAroundButtons))
                return true;
        }
        return false;
    }

    void FindButtons()
    {
        _buttons.Clear();
        if (!IsScreenShown || UIManager.inst.mainUI?.gameObject is not { } screen || !Matrix4x4.Invert(Object.Rect.World, out var toHere))
            return;
        foreach (var button in screen.GetAllBelow<Button>())
            Add(button.Object);
        foreach (var bar in screen.GetAllBelow<StatusBar>())
            Add(bar.Object);

        void Add(SceneObject part)
        {
            if (!part.ActiveInHierarchy)
                return;
            var (area, way) = (part.Rect.Area, part.Rect.World * toHere);
            _buttons.Add(Rectangle.Between(Vector2.Transform(new(area.X, area.Y), way), Vector2.Transform(new(area.XMax, area.YMax), way)));
        }
    }

    // Whoever is nearer is drawn above.
    void BringNearOnesToTheFront()
    {
        var place = _opcPanelRoot.Children.Count;
        foreach (var (panel, _, _) in _shown)
        {
            if (panel.Object.Parent == _opcPanelRoot && panel.Object.SiblingIndex != --place)
                panel.Object.SiblingIndex = place;
        }
    }

    static bool Overlap(Rectangle a, Rectangle b, float margin) =>
        a.X - margin < b.XMax && b.X < a.XMax + margin && a.Y - margin < b.YMax && b.Y < a.YMax + margin;
}
