using GuildRoom;

namespace GuildRoomEdit;

/// <summary>
/// Lets the player move furniture over a floor, cell by cell. The floor is that of a guild hall unless another size is given.
/// </summary>
public class FurnitureMoveManager : IFurnitureMoveManager
{
    const float LiftedBy = 1, CellsASecond = 5, Slack = 0.01f, TapRange = 50;

    /// <summary>
    /// Deflection from which on the stick moves furniture. A finger that has just touched the stick does not point anywhere yet.
    /// </summary>
    const float LeastPush = 0.4f;

    readonly GridWorld m_world = new();
    readonly GridMoveController m_controller = GridMoveController.Find();

    // Part of the movement that is less than a whole cell. It is kept for the next frame.
    Vector2 m_velocity;
    FloorPlaceInfo m_place_info = new(new(), 0, 0, 0);

    public FurnitureMoveManager() : this(GlobalResources.instance.constData.guildRoomGridSize, GlobalResources.instance.constData.guildRoomFirstGridPosition)
    {
    }

    FurnitureMoveManager((int columns, int rows, float cell) size, Vector3 first) : this(size.columns, size.rows, size.cell, first)
    {
    }

    protected FurnitureMoveManager(int columns, int rows, float cell, Vector3 first)
    {
        m_world.SetSize(columns, rows);
        converter = new() { grid_world = m_world, grid_size = cell, first_gird_position = first };
        m_controller.converter = converter;
        m_controller.grid_visible = false;
    }

    public IEditManager edit_manager { private get; set; } = null!;
    public GridWorld grid_world => m_world;
    public Grid3DConverter converter { get; }

    public void AddFloorPlaceInfo(FloorPlaceInfo place)
    {
        var block = Block(place.furniture);
        block.x = place.placement_x;
        block.y = place.placement_z;
        block.angle = place.angle;
        m_world.AddBlock(place.furniture.uid, block);
    }

    public void MovementSrart(Furniture furniture, SceneObject display_object)
    {
        var block = m_world.GetBlock(furniture.uid);
        if (block is null)
        {
            block = Block(furniture);
            block.x = -(block.width / 2);
            block.y = -(block.height / 2);
        }
        var model = display_object.GetOrAdd<FurnitureObject>();
        model.furniture = furniture;
        model.SetCollider();
        m_place_info = new(furniture, block.x, block.y, block.angle);
        m_velocity = default;
        m_controller.Init(display_object, block);
        m_controller.grid_visible = true;
        m_controller.display_object_y = LiftedBy;
    }

    public void Update()
    {
        if (m_controller.display_object is null)
            return;
        Push(TouchButtonManager.GetAnalogData((int)TouchButtonManager.StyckTipe.Styck0));
        if (TapManager.GetTapObject(TapRange, thing => thing == m_controller.display_object) is not null)
            Rotate90();
        m_controller.fits = CanPlacement();
    }

    public bool CanPlacement() =>
        m_controller is { display_object: not null, grid_block: var block }
        && m_world.IsOverWall(block, 0, 0) == 0 && !m_world.IsOverlapping(block);

    public void PlacementFurniture()
    {
        if (m_controller is not { display_object: { } model, grid_block: var block })
            return;
        edit_manager.PlacementFloorFurniture(new(m_place_info.furniture, block.x, block.y, block.angle), model);
        m_world.AddBlock(m_place_info.furniture.uid, block);
        m_controller.Release();
    }

    public void PlacementCancel()
    {
        if (m_controller is not { display_object: { } model, grid_block: var block })
            return;
        if (edit_manager.GetFloorFurniture(m_place_info.furniture.uid) is { } before)
        {
            edit_manager.PlacementFloorFurniture(before, model);
            block.x = m_place_info.placement_x;
            block.y = m_place_info.placement_z;
            block.angle = m_place_info.angle;
        }
        else
            model.Destroy();
        m_controller.Release();
    }

    public void Remove(long uid) => m_world.RemoveBlock(uid);
    public void Clear() => m_world.Clear();

    public void Rotate90()
    {
        if (m_controller.display_object is null)
            return;
        m_controller.Rotate90();
        if (m_world.IsOverWall(m_controller.grid_block, out var over_x, out var over_y))
            m_controller.Move(-over_x, -over_y);
    }

    // Moves a piece of furniture with the stick. It moves by one cell at once; if the player keeps pushing, it moves at a steady speed.
    void Push(Vector2 stick)
    {
        var direction = CommonUtilBase.GetInputDirection(stick.X, stick.Y);
        direction = new Vector3(MathF.Abs(direction.X) < Slack ? 0 : direction.X, 0, MathF.Abs(direction.Z) < Slack ? 0 : direction.Z).Normalised();
        if (direction == Vector3.Zero || stick.Length() < LeastPush)
        {
            m_velocity = default;
            return;
        }
        var speed = (float)Clock.Delta * CellsASecond;
        if (m_velocity == default)
            speed = (float)Clock.Delta + 1;
        // The sign is reversed because row numbers increase in the direction of the negative z axis.
        m_velocity += new Vector2(direction.X, -direction.Z) * speed;
        var columns = (int)m_velocity.X;
        var rows = (int)m_velocity.Y;
        m_velocity -= new Vector2(columns, rows);
        var over = m_world.IsOverWall(m_controller.grid_block, columns, rows);
        m_controller.Move((over & 1) != 0 ? 0 : columns, (over & 2) != 0 ? 0 : rows);
    }

    static GridBlock Block(Furniture furniture) => furniture.furniture_element is { } row
        ? new() { grids = row.grid, category = row.grid_category }
        : new() { grids = [[false]] };
}
