/// <summary>Floor of a room, with the blocks that stand on it. The key of a block is the unique ID of its piece of furniture.</summary>
public sealed class GridWorld
{
    const int OverSide = 1, OverEnd = 2;

    readonly Dictionary<long, GridBlock> m_blocks = [];

    /// <summary>First and last column of the floor, and its first and last row.</summary>
    public int field_left { get; set; }
    public int field_right { get; set; }
    public int field_top { get; set; }
    public int field_bottom { get; set; }

    /// <summary>Sets the size of the floor. Its centre is the centre of the room.</summary>
    public void SetSize(int columns, int rows)
    {
        field_left = -(columns / 2);
        field_top = -(rows / 2);
        field_right = field_left + columns - 1;
        field_bottom = field_top + rows - 1;
    }

    /// <summary>Adds a block. If there already is a block with this key, that one is kept.</summary>
    public bool AddBlock(long key, GridBlock block) => m_blocks.TryAdd(key, block);

    public GridBlock? GetBlock(long key) => m_blocks.GetValueOrDefault(key);
    public void RemoveBlock(long key) => m_blocks.Remove(key);
    public void Clear() => m_blocks.Clear();

    /// <summary>Whether a block overlaps another block of the same layer.</summary>
    public bool IsOverlapping(GridBlock block)
    {
        foreach (var other in m_blocks.Values)
        {
            if (other != block && (other.category & block.category) != 0 && other.IsOverlapping(block))
                return true;
        }
        return false;
    }

    /// <summary>
    /// Returns the edges of the floor that a block would cross if it were moved: 1 for left or right, 2 for top or bottom, 3 for both.
    /// </summary>
    public int IsOverWall(GridBlock block, int move_x, int move_y) =>
        (OverSides(block, block.x + move_x) != 0 ? OverSide : 0) | (OverEnds(block, block.y + move_y) != 0 ? OverEnd : 0);

    /// <summary>
    /// Returns the number of cells by which a block extends beyond the floor, negative at the left and top edges. Subtract the values from
    /// the block's position to move it back onto the floor.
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
