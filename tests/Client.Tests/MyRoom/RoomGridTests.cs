/// <summary>
/// Checks the grid on which furniture stands: the shape and turning of a block, collisions, room
/// edges, and the conversion from cells to positions. Blocks are written as text, with "#" for an
/// occupied cell and "/" between rows; Block parses this and Rows turns it back. Cells are counted
/// from the middle of the room, so a floor of 10 by 10 has columns and rows from -5 to 4.
/// </summary>
public sealed class RoomGridTests
{
    static GridBlock Block(string rows, int x = 0, int y = 0, byte category = 2) =>
        new() { grids = [.. rows.Split('/').Select(row => row.Select(cell => cell == '#').ToArray())], x = x, y = y, category = category };

    static string Rows(GridBlock block) => string.Join('/', block.grids.Select(row => string.Concat(row.Select(cell => cell ? '#' : '.'))));

    static GridWorld Floor(int columns, int rows)
    {
        var floor = new GridWorld();
        floor.SetSize(columns, rows);
        return floor;
    }

    [Fact]
    public void FurnitureFootprintRotatesAndKeepsItsCorner()
    {
        // The turn is clockwise: the left column, read from the bottom up, becomes the top row.
        // Width and height swap while x and y stay.
        var block = Block("##/#./#.", 4, 5);
        block.Rotate90();
        Assert.Equal(("###/..#", 3, 2, 4, 5, 90), (Rows(block), block.width, block.height, block.x, block.y, block.angle));
        // An angle that is not a quarter turn is ignored, and 0 turns the shape back.
        block.angle = 45;
        Assert.Equal(("###/..#", 90), (Rows(block), block.angle));
        block.angle = 0;
        Assert.Equal("##/#./#.", Rows(block));
    }

    /// <summary>
    /// Blocks at 0,0 and 1,1 share only the cell 1,1, so a gap there avoids the collision. Layers
    /// behave like bits: 1 and 2 don't meet, but 3 includes 2.
    /// </summary>
    [Theory]
    [InlineData("##/##", 2, "##/##", 1, 1, 2, true)]
    [InlineData("##/#.", 2, "##/##", 1, 1, 2, false)]
    [InlineData("##/##", 1, "##/##", 0, 0, 2, false)]
    [InlineData("##/##", 3, "##/##", 0, 0, 2, true)]
    [InlineData("##/##", 2, "##/##", 2, 0, 2, false)]
    public void FurnitureCollidesOnlyWithOccupiedCellsOfSameLayer(string standing, byte layer, string moved, int x, int y, byte movedLayer, bool isInTheWay)
    {
        var floor = Floor(8, 8);
        var block = Block(moved, x, y, movedLayer);
        Assert.True(floor.AddBlock(1, Block(standing, category: layer)));
        // The ID 1 is taken, so this call must leave the floor unchanged.
        Assert.False(floor.AddBlock(1, block));
        Assert.Equal(isInTheWay, floor.IsOverlapping(block));
        floor.AddBlock(2, block);
        floor.RemoveBlock(1);
        // Once block 1 is gone, a block must not be in its own way.
        Assert.False(floor.IsOverlapping(block));
    }

    /// <summary>
    /// The result is 1 for a sideways edge, 2 for the other direction and 3 for both. "##" at
    /// column 3 reaches column 4, so a step to 5 is blocked, whereas the empty cell of "#." may
    /// leave the room.
    /// </summary>
    [Theory]
    [InlineData("##", 3, 0, 1, 0, 1)]
    [InlineData("#.", 3, 0, 1, 0, 0)]
    [InlineData("##", -5, -5, -1, -1, 3)]
    [InlineData("##", 0, 4, 0, 1, 2)]
    [InlineData("##", 0, 0, 1, 1, 0)]
    public void RoomEdgesBlockEachMovementDirectionSeparately(string rows, int x, int y, int moveX, int moveY, int over) =>
        Assert.Equal(over, Floor(10, 10).IsOverWall(Block(rows, x, y), moveX, moveY));

    /// <summary>
    /// The result counts the block's columns or rows outside, not the distance: a single column at
    /// 9 gives 1, although the last valid column is 4. The sign tells the side, and empty cells
    /// don't count.
    /// </summary>
    [Theory]
    [InlineData("###", -7, 0, -2, 0)]
    [InlineData(".##", -7, 0, -1, 0)]
    [InlineData("#/#/#", 4, 4, 0, 2)]
    [InlineData("#/#/#", 9, 0, 1, 0)]
    public void FurnitureCellsOutsideRoomAreCounted(string rows, int x, int y, int overX, int overY)
    {
        Assert.True(Floor(10, 10).IsOverWall(Block(rows, x, y), out var actualX, out var actualY));
        Assert.Equal((overX, overY), (actualX, actualY));
    }

    [Fact]
    public void RoomGridStartsAtFarLeftCorner()
    {
        var converter = new Grid3DConverter { grid_world = Floor(5, 4), first_gird_position = new(-2.5f, 0, 2) };
        var floor = converter.grid_world;
        Assert.Equal((-2, 2, -2, 1), (floor.field_left, floor.field_right, floor.field_top, floor.field_bottom));
        Assert.Equal(new(-2.5f, 0, 2), converter.GetPosition(-2, -2));
        // Three cells further means x + 3 but z - 3, because rows run towards negative z.
        Assert.Equal(new(0.5f, 0, -1), converter.GetPosition(1, 1));
        Assert.Equal(new(1, 0, -1.5f), Grid3DConverter.GetCenterLocalPosition(2, 3));
    }

    /// <summary>
    /// The housekeeper NPC stands where visitors can walk. The room has columns -3 to 2 and rows -2 to 1, with the door in the last row. In
    /// an empty room the housekeeper stands in the far right corner.
    /// </summary>
    [Theory]
    [InlineData("", 2.5f, 1.5f)]
    [InlineData("2,-2", 2.5f, 0.5f)]
    [InlineData("2,-1", 1.5f, 1.5f)]
    [InlineData("1,-2 1,-1 2,-1", 2.5f, -0.5f)]
    [InlineData("-1,1 0,1", null, null)]
    public void HousekeeperNpcStandsWhereVisitorsCanWalk(string taken, float? x, float? z)
    {
        var floor = new Grid3DConverter { first_gird_position = new(-3, 0, 2) };
        // Each taken cell below needs its own ID, as a repeated one would be refused. For example,
        // 1,-2 gives 8 and 2,-1 gives 19.
        floor.grid_world.SetSize(6, 4);
        foreach (var cell in taken.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(cell => cell.Split(',').Select(int.Parse).ToArray()))
            floor.grid_world.AddBlock(cell[0] * 10 + cell[1], new() { grids = [[true]], x = cell[0], y = cell[1], category = 2 });
        // Positions are cell centres, so cell 2,-2 lies at 2.5, 1.5. The wanted spot is slightly
        // right of that, which makes 2,-1 nearer than 1,-2.
        Assert.Equal((x, z), MyRoomEdit.KeeperPlace.Find(floor, new(2.6f, 0, 1.5f)) is { } place ? (place.X, place.Z) : (null, null));
    }
}
