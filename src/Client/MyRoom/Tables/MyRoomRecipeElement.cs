public sealed class MyRoomRecipeElement : TableSetMember, ITableRecord
{
    public const int kMaxMaterialItemCount = 4;

    public struct MaterialInfo(int item_id, int item_amount)
    {
        public int item_id = item_id, item_amount = item_amount;

        public readonly bool IsWanted => item_id > 0 && item_amount > 0;

        internal static void Fields(RecordCodec c, ref MaterialInfo material)
        {
            c.I32(ref material.item_id, "Items");
            c.I32(ref material.item_amount);
        }
    }

    public int id, category, need_housing_level;

    /// <summary>Item that the player needs to see the recipe, with its amount.</summary>
    public MaterialInfo key_item;
    public readonly MaterialInfo[] material_items = new MaterialInfo[kMaxMaterialItemCount];
    public int create_item;
    public TimeSpan create_time;
    public int cost;

    /// <summary>Experience that the finished furniture adds to the housing level.</summary>
    public int exp;

    public int material_item_count => material_items.Count(material => material.IsWanted);
    public string create_item_name => tables.itemData.Find(create_item)?.jpName ?? "";

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.I32(ref category, "MyRoomRecipeCategory");
        c.I32(ref need_housing_level);
        MaterialInfo.Fields(c, ref key_item);
        c.Each(material_items, MaterialInfo.Fields);
        c.I32(ref create_item, "Items");
        var create_hours = (float)create_time.TotalHours;
        c.F32(ref create_hours, nameof(create_time));
        create_time = TimeSpan.FromMilliseconds(Math.Round(create_hours * 3_600_000.0));
        c.I32(ref cost);
        c.I32(ref exp);
    }
}
