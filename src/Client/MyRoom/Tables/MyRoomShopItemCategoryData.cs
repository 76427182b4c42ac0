/// <summary>Table of the categories in the furniture shop.</summary>
public sealed class MyRoomShopItemCategoryData : DataParseAllDicAbstract<int, MyRoomShopItemCategoryElement>
{
    public override bool Create(byte[]? bytes) => Create("MyRoomShopItemCategory", bytes, reader => reader.ReadInt(), ReadElement, category => category.id);

    public MyRoomShopItemCategoryElement? Find(int id) => FindInternal(id);

    public List<MyRoomShopItemCategoryElement> FindAll(int housing_level, DateTime now_time) =>
        FindAllInternal(category => category.IsOpen(housing_level, now_time));
}

public sealed class MyRoomShopItemCategoryElement : HousingCategoryElement, ITableRecord
{
    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.Str8(ref name, id, column: 1);
        c.I32(ref need_housing_level);
        Period(c);
    }
}
