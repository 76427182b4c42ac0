/// <summary>Scene object that holds a piece of furniture while the player moves it over the floor.</summary>
public sealed class GridMoveController : Component
{
    const string ObjectName = "GridMoveController", Template = "GuildRoomEdit/GridMoveController";

    [Bound] GridManager _grids = null!;

    public Grid3DConverter converter { private get; set; } = new();
    public GridBlock grid_block { get; private set; } = new();
    public SceneObject? display_object { get; private set; }
    public int angle => grid_block.angle;

    public bool grid_visible { set => _grids.Object.Active = value; }

    /// <summary>Whether the piece of furniture fits at its current position.</summary>
    public bool fits { set => _grids.fits = value; }

    /// <summary>Height above the floor at which the piece of furniture is held.</summary>
    public float display_object_y
    {
        set
        {
            if (display_object.Exists())
                display_object.Transform.LocalPosition = display_object.Transform.LocalPosition with { Y = value };
        }
    }

    public static GridMoveController Find() => Scenes.Find(ObjectName)?.Get<GridMoveController>() ?? Create();

    public static GridMoveController Create()
    {
        var frame = Templates.Create(Template)!;
        frame.Name = ObjectName;
        return frame.Get<GridMoveController>()!;
    }

    public void Init(SceneObject display_object, GridBlock block)
    {
        this.display_object = display_object;
        grid_block = block;
        var height = display_object.Transform.LocalPosition.Y;
        display_object.SetParent(Object, keepWorld: false);
        ShowTurn(height);
        Move(0, 0);
    }

    /// <summary>Ends the movement after the piece of furniture was placed or removed.</summary>
    public void Release()
    {
        display_object = null;
        grid_block = new();
        grid_visible = false;
        _grids.ClearGrid();
    }

    public void Move(int dx, int dy)
    {
        grid_block.x += dx;
        grid_block.y += dy;
        Transform.Position = converter.GetPosition(grid_block);
    }

    public void Rotate90()
    {
        grid_block.Rotate90();
        ShowTurn(display_object?.Transform.LocalPosition.Y ?? 0);
    }

    void ShowTurn(float height)
    {
        _grids.CreateGrid(grid_block.grids, converter.grid_size);
        display_object?.Transform.Place(Grid3DConverter.GetCenterLocalPosition(grid_block) with { Y = height }, Angles.Yaw(angle), Vector3.One);
    }
}
