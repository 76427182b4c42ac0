/// <summary>Floor of a room, with the blocks that stand on it by the unique numbers of their furniture.</summary>
public sealed class GridWorld
{
    const int OverSide = 1, OverEnd = 2;

    readonly Dictionary<long, GridBlock> m_blocks = [];

    /// <summary>First and last column and row of the floor.</summary>
    public int field_left { get; set; }
    public int field_right { get; set; }
    public int field_top { get; set; }
    public int field_bottom { get; set; }

    /// <summary>Sets the size of the floor, with its middle in the middle of the room.</summary>
    public void SetSize(int columns, int rows)
    {
        field_left = -(columns / 2);
        field_top = -(rows / 2);
        field_right = field_left + columns - 1;
        field_bottom = field_top + rows - 1;
    }

    /// <summary>Adds a block. If there is one with the same number, that one stays.</summary>
    public bool AddBlock(long key, GridBlock block) => m_blocks.TryAdd(key, block);

    public GridBlock? GetBlock(long key) => m_blocks.GetValueOrDefault(key);
    public void RemoveBlock(long key) => m_blocks.Remove(key);
    public void Clear() => m_blocks.Clear();

    /// <summary>Whether a block overlaps another one of the same layer.</summary>
    public bool IsOverlapping(GridBlock block)
    {
        foreach (var other in m_blocks.Values)
        {
            if (other != block && (other.category & block.category) != 0 && other.IsOverlapping(block))
                return true;
        }
        return false;
    }

    /// <summary>Edges that a block would cross by a move: 1 for the sides, 2 for the ends. Each direction is tested by itself.</summary>
    public int IsOverWall(GridBlock block, int move_x, int move_y) =>
        (OverSides(block, block.x + move_x) != 0 ? OverSide : 0) | (OverEnds(block, block.y + move_y) != 0 ? OverEnd : 0);

    /// <summary>
    /// Number of cells by which a block sticks out of the floor, negative on the left and at the top. Subtracting them puts it back on the
    /// floor.
    /// </summary>
    public bool IsOverWall(GridBlock block, out int over_x, out int over_y)
    {
        over_x = OverSides(block, block.x);
        over_y = OverEnds(block, block.y);
        return over_x != 0 || over_y != 0;
    }

    int OverSides(GridBlock block, int x) => Beyond(x, block.width, field_left, field_right, block.IsColumnTaken);
    int OverEnds(GridBlock block, int y) => Beyond(y, block.height, field_top, field_bottom, block.IsRowTaken);

    static int Beyond(int start, int length, int first, int last, Predicate<int> isTaken)
    {
        var isBefore = start < first;
        var (from, to) = isBefore ? (0, Math.Min(first - start, length)) : (Math.Max(0, last + 1 - start), length);
        var count = 0;
        for (var line = from; line < to; line++)
            count += isTaken(line) ? 1 : 0;
        return isBefore ? -count : count;
    }
}
