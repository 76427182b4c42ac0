/// <summary>Table of the recipes that turn a costume into another one.</summary>
public sealed class AvatarRecycle2Data : DataParseAllDicAbstract<int, AvatarRecycle2Element>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, recipe => recipe.id);

    public AvatarRecycle2Element? Find(int id) => FindInternal(id);

    public List<AvatarRecycle2Element> FindAll(int baseItemId) => [.. values.Where(recipe => recipe.base_item == baseItemId)];
}

public sealed class AvatarRecycle2Element : ITableRecord
{
    public int id, base_item;

    /// <summary>Kind of the costumes that the recipe uses up.</summary>
    public ItemElement.NewItemKind material_category;
    public ItemElement.NewItemSubKind material_sub_category;
    public int cost_amount, create_item;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.I32(ref base_item, "Items");
        c.U8(ref material_category);
        c.U8(ref material_sub_category);
        c.I16(ref cost_amount);
        c.I32(ref create_item, "Items");
    }
}
