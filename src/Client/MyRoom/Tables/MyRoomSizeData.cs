/// <summary>Table of the sizes that players' houses can have.</summary>
public sealed class MyRoomSizeData : DataParseAllDicAbstract<int, MyRoomSizeElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, size => size.id);

    public MyRoomSizeElement? Find(int id) => FindInternal(id);
}

/// <summary>
/// A size of players' houses, with the number of floor cells. Coverings, such as wallpaper, have a separate model for each size.
/// </summary>
public sealed class MyRoomSizeElement : TableSetMember, ITableRecord
{
    public int id;
    public string suffix = "";
    public int grid_count_x, grid_count_y;
    public float grid_size;
    public Vector3 first_grid_position;
    public string replace_target = "", replace_string = "";
    public int ceiling_preview_id, wall_preview_id, floor_preview_id;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.Str8(ref suffix);
        c.I32(ref grid_count_x);
        c.I32(ref grid_count_y);
        c.F32(ref grid_size);
        c.Vector(ref first_grid_position);
        c.Str8(ref replace_target);
        c.Str8(ref replace_string);
        c.I32(ref ceiling_preview_id, "PreviewSettings");
        c.I32(ref wall_preview_id, "PreviewSettings");
        c.I32(ref floor_preview_id, "PreviewSettings");
    }

    /// <summary>Returns the path of a furniture model for houses of this size.</summary>
    public string GetResourcePath(FurnitureElement? furniture)
    {
        if (furniture is not { is_pattern: true })
            return furniture?.resource_path ?? "";
        var path = replace_target.Length > 0 ? furniture.resource_path.Replace(replace_target, replace_string) : furniture.resource_path;
        return path + suffix;
    }

    /// <summary>Returns the camera settings for the preview of a piece of furniture in a window.</summary>
    public PreviewSettingElement? GetPreviewSetting(FurnitureElement furniture)
    {
        var type = furniture.type_category;
        return tables.previewSettingData.Find(
            type.HasFlag(FurnitureData.TypeCategory.kCeilingPattern) ? ceiling_preview_id
            : type.HasFlag(FurnitureData.TypeCategory.kWallPattern) ? wall_preview_id
            : type.HasFlag(FurnitureData.TypeCategory.kFloorPattern) ? floor_preview_id
            : furniture.preview_id);
    }
}
