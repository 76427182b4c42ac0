using static OverheadPanel.OverheadPanelAbstract;

namespace OverheadPanel;

/// <summary>
/// Keeps the name tags above a crowd readable. Tags that are less important to the player move aside, show less information, or disappear.
/// </summary>
public sealed class OverheadCrowd
{
    /// <summary>
    /// Extra space in pixels that must be free before a name tag returns to its normal position. Without it, tags would flicker.
    /// </summary>
    const float RoomToReturn = 10;

    /// <summary>
    /// Margin in pixels around buttons within which name tags fade, because a button's caption and key label may extend beyond it.
    /// </summary>
    const float RoomAroundButtons = 16;

    /// <summary>Maximum distance in pixels that a name tag moves aside so as not to cover the player's character.</summary>
    const float MostAside = 200;

    /// <summary>Width of a character, as a fraction of its height.</summary>
    const float Shoulders = 0.45f;

    readonly List<OverheadPanelAbstract> _panels = [];
    readonly List<Rectangle> _taken = [];
    Rectangle? _figure;

    /// <summary>Areas of the screen that hold buttons.</summary>
    public List<Rectangle> buttons { get; } = [];

    /// <summary>All visible panels, the most important ones first.</summary>
    public IReadOnlyList<OverheadPanelAbstract> panels => _panels;

    public void Clear()
    {
        _panels.Clear();
        _figure = null;
    }

    public void Add(OverheadPanelAbstract panel) => _panels.Add(panel);

    /// <summary>Keeps name tags away from the player's character, which is between these two points of the screen.</summary>
    public void KeepFree(Vector2 feet, Vector2 head)
    {
        var width = (head.Y - feet.Y) * Shoulders;
        _figure = new(head.X - width / 2, feet.Y, width, head.Y - feet.Y);
    }

    public void Arrange(bool isAtOnce)
    {
        _panels.Sort(static (a, b) => a.weight != b.weight ? a.weight - b.weight : a.distance.CompareTo(b.distance));
        _taken.Clear();
        foreach (var panel in _panels)
        {
            FindRoom(panel);
            panel.Move(isAtOnce);
        }
    }

    void FindRoom(OverheadPanelAbstract panel)
    {
        var isBehindButton = false;
        for (var detail = Detail.All; detail < Detail.Nothing; detail++)
        {
            var room = panel.RoomFor(detail);
            if (room.Width == 0)
                continue;
            room = room with { X = room.X + panel.place.X, Y = room.Y + panel.place.Y };
            isBehindButton = IsBehindButton(room);
            if (isBehindButton)
                continue;
            var way = StepAside(panel, room);
            var margin = detail < panel.detail ? RoomToReturn : 0;
            var mostRise = panel.MostRise(detail);
            var rise = Rise(panel, room with { X = room.X + way }, mostRise, margin);
            if (Math.Abs(way) > MostAside || rise > mostRise)
                continue;
            _taken.Add(room with { X = room.X + way, Y = room.Y + rise });
            panel.MakeRoom(detail, new(way, rise), isBehindButton: false);
            return;
        }
        panel.MakeRoom(isBehindButton ? Detail.Mark : Detail.Nothing, panel.aside, isBehindButton);
    }

    /// <summary>Returns how far a name tag has to move aside so as not to cover the player's character.</summary>
    float StepAside(OverheadPanelAbstract panel, Rectangle room)
    {
        if (_figure is not { } figure || panel.weight == Weight.Own || !Overlap(room, figure, panel.aside.X != 0 ? RoomToReturn : 0))
            return 0;
        // A name tag that has moved aside stays on that side.
        var isLeft = panel.aside.X != 0 ? panel.aside.X < 0 : room.Center.X < figure.Center.X;
        return isLeft ? figure.X - room.XMax : figure.XMax - room.X;
    }

    float Rise(OverheadPanelAbstract panel, Rectangle room, float mostRise, float margin)
    {
        var start = room.Y;
        for (var i = 0; i < _taken.Count && room.Y - start <= mostRise; i++)
        {
            var needed = room.Y == start && panel.aside.Y > 0 ? RoomToReturn : margin;
            if (room.Y >= _taken[i].YMax || !Overlap(room, _taken[i], needed))
                continue;
            room = room with { Y = _taken[i].YMax };
            i = -1;
        }
        return room.Y - start;
    }

    bool IsBehindButton(Rectangle room)
    {
        foreach (var button in buttons)
        {
            if (Overlap(room, button, RoomAroundButtons))
                return true;
        }
        return false;
    }

    static bool Overlap(Rectangle a, Rectangle b, float margin) =>
        a.X - margin < b.XMax && b.X < a.XMax + margin && a.Y - margin < b.YMax && b.Y < a.YMax + margin;
}
