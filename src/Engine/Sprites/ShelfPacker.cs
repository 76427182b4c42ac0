namespace Engine;

/// <summary>Arranges rectangles in rows on a texture. Each row is as high as its first rectangle.</summary>
/// <param name="isSorted">Whether the highest rectangles are added first. Lower ones can then fill the free ends of high rows.</param>
public sealed class ShelfPacker(int width, int height, bool isSorted = false)
{
    readonly List<(int Y, int Height, int Used)> _shelves = [];
    int _top;

    /// <summary>First pixel row above all rectangles.</summary>
    public int Top => _top;

    /// <summary>Keeps the pixel rows below this one free.</summary>
    public void StartAt(int row) => _top = Math.Max(_top, row);

    /// <summary>Finds free space for a rectangle; returns false if there is not enough.</summary>
    public bool TryPlace(int wide, int high, out int x, out int y)
    {
        var best = -1;
        for (var i = 0; i < _shelves.Count; i++)
        {
            var shelf = _shelves[i];
            var fits = shelf.Height >= high && (isSorted || shelf.Height <= high + Math.Max(4, high / 4)) && shelf.Used + wide <= width;
            if (fits && (best < 0 || shelf.Height < _shelves[best].Height))
                best = i;
        }
        if (best < 0)
        {
            if (_top + high > height || wide > width)
            {
                x = 0;
                y = 0;
                return false;
            }
            best = _shelves.Count;
            _shelves.Add((_top, high, 0));
            _top += high;
        }
        var found = _shelves[best];
        x = found.Used;
        y = found.Y;
        _shelves[best] = found with { Used = found.Used + wide };
        return true;
    }
}
