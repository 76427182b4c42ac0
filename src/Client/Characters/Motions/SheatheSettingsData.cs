using static ItemElement;

/// <summary>Positions of sheathed weapons on the body.</summary>
public sealed class SheatheSettingsData : DataAbstract<SheatheSettingsElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    /// <summary>Finds the first row for the weapons in a character's hands. A shield in the left hand counts as an empty hand.</summary>
    public SheatheSettingsElement? Find(byte r_wep, byte l_wep, byte dual_type)
    {
        var left = dual_type != 0 && l_wep != (byte)NewItemSubKind.SHIELD ? l_wep : 0;
        foreach (var row in elements)
        {
            if (row.sheath_datas[0].weaponCategoryNo == r_wep && row.sheath_datas[1].weaponCategoryNo == left)
                return row;
        }
        return null;
    }
}

public sealed class SheatheSettingsElement : ITableRecord
{
    /// <summary>Settings for the right hand, then for the left one.</summary>
    public readonly SheatheData[] sheath_datas = new SheatheData[2];

    public void Fields(RecordCodec c) => c.Each(sheath_datas, (c, ref data) => data.Fields(c));

    public struct SheatheData
    {
        public byte weaponCategoryNo;

        /// <summary>Bone to which the sheathed weapon is attached.</summary>
        public string storage_name;
        public Vector3 set_position, set_rotation;

        /// <summary>Time within the sheathing animation, in seconds, at which the weapon moves from the hand to this bone.</summary>
        public float set_start_time;

        public void Fields(RecordCodec c)
        {
            storage_name ??= "";
            c.U8(ref weaponCategoryNo);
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
}
