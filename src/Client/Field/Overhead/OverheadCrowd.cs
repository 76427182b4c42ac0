using static OverheadPanel.OverheadPanelAbstract;

namespace OverheadPanel;

/// <summary>Lets all that floats above a crowd be read: who matters less to the player steps aside, says less, and goes at last.</summary>
public sealed class OverheadCrowd
{
    /// <summary>A name that made room takes it back only when there is this much more of it, or names would flicker.</summary>
    const float RoomToReturn = 10;

    /// <summary>Names fade before they touch a button, whose caption and key may stand out a little.</summary>
    const float RoomAroundButtons = 16;

    /// <summary>How far a name moves aside, at most, to keep off the player's character.</summary>
    const float MostAside = 200;

    /// <summary>A character's width, as a part of its height.</summary>
    const float Shoulders = 0.45f;

    readonly List<OverheadPanelAbstract> _panels = [];
    readonly List<Rectangle> _taken = [];
    Rectangle? _figure;

    /// <summary>Where the player has something to press.</summary>
    public List<Rectangle> buttons { get; } = [];

    /// <summary>All that is seen, beginning with what matters most.</summary>
    public IReadOnlyList<OverheadPanelAbstract> panels => _panels;

    public void Clear()
    {
        _panels.Clear();
        _figure = null;
    }

    public void Add(OverheadPanelAbstract panel) => _panels.Add(panel);

    /// <summary>Keeps names off the player's character, who stands between two points.</summary>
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

    /// <summary>How far a name has to go to one side, so that it does not lie on the player's character.</summary>
    float StepAside(OverheadPanelAbstract panel, Rectangle room)
    {
        if (_figure is not { } figure || panel.weight == Weight.Own || !Overlap(room, figure, panel.aside.X != 0 ? RoomToReturn : 0))
            return 0;
        // It stays on the side that it took.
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
