/// <summary>Table of the categories of furniture that can be made in players' houses.</summary>
public sealed class MyRoomRecipeCategoryData : DataParseAllDicAbstract<int, MyRoomRecipeCategoryElement>
{
    public override bool Create(byte[]? bytes) => Create("MyRoomRecipeCategory", bytes, reader => reader.ReadInt(), ReadElement, category => category.id);

    public MyRoomRecipeCategoryElement? Find(int id) => FindInternal(id);

    /// <summary>Returns the categories of furniture that the player can make now.</summary>
    /// <param name="housing_level">Housing level of the player.</param>
    /// <param name="now_time">Server time.</param>
    /// <param name="items">IDs of all items that the player has.</param>
    /// <param name="category">Whether the recipes cost materials or gold.</param>
    public List<MyRoomRecipeCategoryElement> FindAll(int housing_level, DateTime now_time, int[] items, MyRoomRecipeCategoryElement.CATEGORY category) =>
        FindAllInternal(row => row.category == category && row.IsOpen(housing_level, now_time) && (row.key_item == 0 || items.Contains(row.key_item)));
}

public sealed class MyRoomRecipeCategoryElement : HousingCategoryElement, ITableRecord
{
    public enum CATEGORY : byte { MATERIAL, GOLD }

    /// <summary>ID of the item that the player needs to see this category; 0 for none.</summary>
    public int key_item;
    public CATEGORY category;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.Str8(ref name, id, column: 1);
        c.I32(ref key_item, "Items");
        c.I32(ref need_housing_level);
        Period(c);
        c.U8(ref category);
    }
}
