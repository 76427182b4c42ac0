/// <summary>
/// Floor cells that a piece of furniture covers. Column numbers increase along the x axis, row numbers against the z axis.
/// </summary>
public sealed class GridBlock
{
    const int Quarter = 90, FullTurn = 360;

    bool[][] m_grids = [];
    int m_angle;

    /// <summary>Whether each cell is covered, by row and column. All rows have the same length.</summary>
    public bool[][] grids
    {
        get => m_grids;
        set
        {
            m_grids = [.. value.Select(row => (bool[])row.Clone())];
            width = m_grids.Length == 0 ? 0 : m_grids[0].Length;
            height = m_grids.Length;
        }
    }

    /// <summary>Column and row of the block's upper left cell on the floor.</summary>
    public int x { get; set; }
    public int y { get; set; }

    public int width { get; set; }
    public int height { get; set; }
    public int right => x + Math.Max(0, width - 1);
    public int bottom => y + Math.Max(0, height - 1);

    /// <summary>
    /// Layers that the block occupies, as bit flags. Two blocks may only cover the same cell if they have no layer in common.
    /// </summary>
    public byte category { get; set; }

    /// <summary>Direction in degrees, in steps of 90. Other values are ignored.</summary>
    public int angle
    {
        get => m_angle;
        set
        {
            for (var turns = 0; m_angle != value && turns < FullTurn / Quarter; turns++)
                Rotate90();
        }
    }

    /// <summary>
    /// Rotates the block by 90 degrees, in the same direction as the furniture's model. The upper left corner stays in place.
    /// </summary>
    public void Rotate90()
    {
        m_grids = [.. Enumerable.Range(0, width).Select(column => Enumerable.Range(0, height).Select(row => m_grids[height - 1 - row][column]).ToArray())];
        (width, height) = (height, width);
        m_angle = (m_angle + Quarter) % FullTurn;
    }

    /// <summary>Whether the block covers a cell of the floor; null if the cell is outside of the block's rectangle.</summary>
    public bool? GetWorldGrid(int x, int y) =>
        x < this.x || x >= this.x + width || y < this.y || y >= this.y + height ? null : m_grids[y - this.y][x - this.x];

    /// <summary>Returns the overlap of the block's rectangle with another one. The edges belong to the rectangles.</summary>
    public bool GetOverlapRect(int x, int y, int right, int bottom, out int overlap_x, out int overlap_y, out int overlap_right, out int overlap_bottom)
    {
        overlap_x = Math.Max(this.x, x);
        overlap_y = Math.Max(this.y, y);
        overlap_right = Math.Min(this.right, right);
        overlap_bottom = Math.Min(this.bottom, bottom);
        if (overlap_x <= overlap_right && overlap_y <= overlap_bottom)
            return true;
        overlap_x = 0;
        overlap_y = 0;
        overlap_right = 0;
        overlap_bottom = 0;
        return false;
    }

    public bool IsOverlapping(GridBlock other)
    {
        if (!GetOverlapRect(other.x, other.y, other.right, other.bottom, out var left, out var top, out var last, out var lowest))
            return false;
        for (var row = top; row <= lowest; row++)
        {
            for (var column = left; column <= last; column++)
            {
                if (GetWorldGrid(column, row) == true && other.GetWorldGrid(column, row) == true)
                    return true;
            }
        }
        return false;
    }

    internal bool IsColumnTaken(int column) => m_grids.Any(row => row[column]);
    internal bool IsRowTaken(int row) => m_grids[row].Contains(true);
}
