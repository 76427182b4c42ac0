namespace OverheadPanel;

// In a crowd the names in front are read, and of those behind only the hit points.
public partial class OverheadPanelRoot
{
    static readonly Vector2 nameSize = new(150, 30);

    /// <summary>Names that are covered come back only when there is more room, or they would flicker.</summary>
    const float roomToReturn = 1.15f;

    readonly List<(OverheadPanelFPC panel, Vector2 place, float depth)> _shown = [];
    readonly List<(OverheadPanelNPC panel, Vector2 place, float depth)> _people = [];

    void MakeRoom()
    {
        _shown.Sort(static (a, b) => a.depth.CompareTo(b.depth));
        for (var i = 0; i < _shown.Count; i++)
            _shown[i].panel.MakeRoom(IsCovered(i));
    }

    // Whoever can be talked to keeps his name: it rises above those in front of it.
    void StackPeople()
    {
        _people.Sort(static (a, b) => a.depth.CompareTo(b.depth));
        for (var i = 0; i < _people.Count; i++)
        {
            var (panel, place, _) = _people[i];
            var (size, free) = (panel.size, place);
            for (var j = 0; j < i; j++)
            {
                var (other, at, _) = _people[j];
                var taken = other.size;
                if (Math.Abs(at.X - free.X) < (size.X + taken.X) / 2 && free.Y < at.Y + taken.Y && at.Y < free.Y + size.Y)
                    (free.Y, j) = (at.Y + taken.Y, -1);
            }
            _people[i] = (panel, free, 0);
            panel.RiseTo(free.Y - place.Y);
        }
    }

    bool IsCovered(int at)
    {
        var (panel, place, _) = _shown[at];
        var size = panel.isCovered ? nameSize * roomToReturn : nameSize;
        for (var i = 0; i < at; i++)
        {
            var way = Vector2.Abs(_shown[i].place - place);
            if (!_shown[i].panel.isCovered && way.X < size.X && way.Y < size.Y)
                return true;
        }
        return false;
    }
}
