/// <summary>Table of the weapon types, with their attack animations and the position on the body where sheathed weapons hang.</summary>
public sealed class WeaponCategoryData : DataParseAllDicAbstract<byte, WeaponCategoryElement>
{
    public const int DUAL_TYPE_OFFSET = 150;

    public override bool Create(byte[]? bytes) =>
        Create("WeaponCategories", bytes, reader => reader.ReadByte(), ReadElement, category => category.weaponCategoryNo);

    /// <summary>Entry for fighting with two weapons. If there is none, returns the entry for a single weapon of this type.</summary>
    public WeaponCategoryElement? Find(int cateNo, int dualType) =>
        (dualType > 0 ? FindInternal((byte)(dualType + DUAL_TYPE_OFFSET)) : null) ?? FindInternal((byte)cateNo);
}

public sealed class WeaponCategoryElement : ITableRecord
{
    public byte weaponCategoryNo;
    public string weaponCategoryName = "";
    public int defaultSkillItemNo;
    public readonly SheatheData[] sheath_datas = new SheatheData[2];

    public struct SheatheData
    {
        public string storage_name;
        public Vector3 set_position, set_rotation;
        public float set_start_time;

        public void Fields(RecordCodec c)
        {
            storage_name ??= "";
            c.Str8(ref storage_name);
            c.F32(ref set_position.X);
            c.F32(ref set_position.Y);
            c.F32(ref set_position.Z);
            c.F32(ref set_rotation.X);
            c.F32(ref set_rotation.Y);
            c.F32(ref set_rotation.Z);
            c.F32(ref set_start_time);
        }
    }

    public void Fields(RecordCodec c)
    {
        c.U8(ref weaponCategoryNo);
        c.Str8(ref weaponCategoryName, weaponCategoryNo, column: 1);
        c.I32(ref defaultSkillItemNo, "SkillItems");
        c.Each(sheath_datas, (c, ref sheathe) => sheathe.Fields(c));
    }
}
