/// <summary>Converts floor cells into positions in the room.</summary>
public sealed class Grid3DConverter
{
    /// <summary>Floor to which the cells belong.</summary>
    public GridWorld grid_world { get; set; } = new();

    /// <summary>Position of the floor's upper left corner.</summary>
    public Vector3 first_gird_position { get; set; }

    /// <summary>Width of a cell in metres.</summary>
    public float grid_size { get; set; } = 1;

    /// <summary>Returns the position of a cell's upper left corner.</summary>
    public Vector3 GetPosition(int x, int y) => first_gird_position + new Vector3(x - grid_world.field_left, 0, grid_world.field_top - y) * grid_size;
    public Vector3 GetPosition(GridBlock block) => GetPosition(block.x, block.y);

    /// <summary>
    /// Offset from the corner of a piece of furniture to its centre, where the model is placed. Models are made for cells of one metre.
    /// </summary>
    public static Vector3 GetCenterLocalPosition(int width, int height) => new Vector3(width, 0, -height) / 2;
    public static Vector3 GetCenterLocalPosition(GridBlock block) => GetCenterLocalPosition(block.width, block.height);
}
