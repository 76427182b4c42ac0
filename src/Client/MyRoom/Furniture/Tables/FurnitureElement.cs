using static FurnitureData;

/// <summary>A kind of furniture, with its model, the surface on which it is placed, and its footprint.</summary>
public sealed class FurnitureElement : TableSetMember, ITableRecord
{
    const TypeCategory Patterns = TypeCategory.kCeilingPattern | TypeCategory.kWallPattern | TypeCategory.kFloorPattern;
    const TypeCategory Pedestals = TypeCategory.kWallPedestal | TypeCategory.kFloorPedestal;
    const TypeCategory Standing = TypeCategory.kFloorPedestal | TypeCategory.kAccessory | TypeCategory.kDecoration | TypeCategory.kChair | TypeCategory.kPillar;
    const int SupportVersion = 3;

    /// <summary>ID of the furniture, and of the corresponding item.</summary>
    public int id;

    public string name = "", resource_path = "", icon_name = "", description = "";
    public PlacementCategory placement_category;
    public TypeCategory type_category;

    /// <summary>Price for which the player can sell the furniture.</summary>
    public int sale_gp;

    public int preview_id;

    /// <summary>Floor cells that the furniture covers, from the back row to the front row.</summary>
    public bool[][] grid = [];

    /// <summary>Size and centre of the box that reacts to clicks on the furniture.</summary>
    public Vector3 collider_size, collider_center;

    /// <summary>Position of the marker that floats above the furniture while it is selected.</summary>
    public Vector3 marker_position;

    /// <summary>IDs of the house types in which the furniture can be placed; empty for all types.</summary>
    public int[] supportRoomIds = [];

    public int grid_width => grid.Length == 0 ? 0 : grid[0].Length;
    public int grid_height => grid.Length;

    /// <summary>
    /// Layer that the furniture occupies on the floor. Carpets have a separate layer, so that other furniture can stand on them.
    /// </summary>
    public byte grid_category => (byte)(((type_category & TypeCategory.kCarpet) != 0 ? 1 : 0) | ((type_category & Standing) != 0 ? 2 : 0));

    public bool is_pattern => (type_category & Patterns) != 0;
    public bool is_peddestal => (type_category & Pedestals) != 0;

    /// <summary>Whether the furniture is small enough to stand on other furniture.</summary>
    public bool on_pedestal => (placement_category & PlacementCategory.kFloor) != 0 && type_category == TypeCategory.kAccessory;

    public PreviewSettingElement? preview_element => tables.previewSettingData.Find(preview_id);
    public float name_height => collider_center.Y + collider_size.Y * 0.5f;

    public bool CheckSupportRoomType(int typeId) => typeId == 0 || supportRoomIds.Length == 0 || supportRoomIds.Contains(typeId);

    /// <summary>Names of the house types in which the furniture can be placed, one per line; empty for all types.</summary>
    public string SupportRoomTypeDesc() =>
        string.Join('\n', supportRoomIds.Select(type => tables.myRoomTypeData.Find(type)?.type_name).OfType<string>());

    public string FullDescText() =>
        SupportRoomTypeDesc() is { Length: > 0 } rooms ? $"{description}\n\n{StringTable.GetStringTable(StringTable.TableData.GuildRoomUI279)}\n{rooms}" : description;

    public void SetGridFromTexture2D(Texture texture)
    {
        grid = new bool[texture.Height][];
        // The picture's pixels start with its bottom row, so the rows are read in reverse order.
        for (var row = 0; row < grid.Length; row++)
            grid[row] = [.. Enumerable.Range(0, texture.Width).Select(column => IsTaken(texture.Pixels![(texture.Height - 1 - row) * texture.Width + column]))];
    }

    public void Fields(RecordCodec c)
    {
        c.I32(ref id, "Items");
        c.Str8(ref name, id, column: 1);
        c.U8(ref placement_category);
        c.I16(ref type_category);
        c.Str8(ref resource_path, "models");
        ((FurnitureData)c.Table).WaitForGrid(c.Str8("grid_path"), id);
        c.Str8(ref icon_name, "item icons");
        c.I32(ref sale_gp);
        c.I32(ref preview_id, "PreviewSettings");
        c.Str16(ref description, id, column: 2);
        c.Vector(ref collider_size);
        c.F32(ref collider_center.Y, "collider_y");
        c.F32(ref collider_center.X, "collider_x");
        c.F32(ref collider_center.Z, "collider_z");
        c.Vector(ref marker_position);
        supportRoomIds = new int[((FurnitureData)c.Table).roomTypeReadCount];
        if (c.buildVersion >= SupportVersion)
            c.Each(supportRoomIds, (c, ref type) => c.I32(ref type));
    }

    static bool IsTaken(uint pixel)
    {
        const int bright = 230;
        return (byte)pixel >= bright && (byte)(pixel >> 8) >= bright && (byte)(pixel >> 16) >= bright;
    }
}
