public sealed class TipsElement : ITableRecord
{
    public short id;
    public string text = "";
    public short lv_min, lv_max;

    /// <summary>Path of the tip's picture on the resource server; empty if it has none.</summary>
    public string image_resource_path = "";

    public bool IsMatchPlayerLevel(int playerLevel) => lv_min <= playerLevel && playerLevel <= lv_max;

    public void Fields(RecordCodec c)
    {
        c.I16(ref id);
        c.Str16(ref text, id, column: 1);
        c.I16(ref lv_min);
        c.I16(ref lv_max);
        c.Str8(ref image_resource_path);
    }
}
