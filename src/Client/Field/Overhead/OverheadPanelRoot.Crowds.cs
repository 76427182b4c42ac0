namespace OverheadPanel;

// In a crowd the names in front are read, and of those behind only the hit points.
public partial class OverheadPanelRoot
{
    static readonly Vector2 nameSize = new(150, 30);

    /// <summary>Names that are covered come back only when there is more room, or they would flicker.</summary>
    const float roomToReturn = 1.15f;

    readonly List<(OverheadPanelFPC panel, Vector2 place, float depth)> _shown = [];

    void MakeRoom()
    {
        _shown.Sort(static (a, b) => a.depth.CompareTo(b.depth));
        for (var i = 0; i < _shown.Count; i++)
            _shown[i].panel.MakeRoom(IsCovered(i));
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
