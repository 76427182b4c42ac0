/// <summary>
/// Reads one predefined appearance directly into an AvatarDisplay. The calls in Fields follow the
/// order of the record, so reordering them would put values into the wrong parts. Worn and
/// MoreAccessories hold the steps for items and can fill an AvatarDisplay from elsewhere too.
/// </summary>
public sealed class AvatarsElement : ITableRecord
{
    public int id;
    public readonly AvatarDisplay avatarDisplay = new();

    public void Fields(RecordCodec c)
    {
        var look = avatarDisplay;
        look.tables = c.Table.tables;
        // The colours pass through locals, which the codec can take by reference, and are written
        // back after it has read them.
        var bodyColor = look.body_color_id_org;
        var hairColor = look.hair_color_id_org;
        c.I32(ref id);
        c.U8(ref look.sex_no);
        c.U8(ref look.face_id_org, "Facetypes");
        c.U8(ref bodyColor, "SkinRGBs");
        c.I16(ref look.hair_id_org, "Hairtypes");
        c.U8(ref hairColor, "HairRGBs");
        look.body_color_id_org = bodyColor;
        look.hair_color_id_org = hairColor;
        Worn(c, look);
        // A record may end after acce4; acce5 to acce8 then keep the values they had before.
        if (c.More)
            MoreAccessories(c, look);
    }

    internal static void Worn(RecordCodec c, AvatarDisplay look)
    {
        c.I32(ref look.head_id_org, "Items");
        c.I32(ref look.tops_id_org, "Items");
        c.I32(ref look.bottoms_id_org, "Items");
        c.I32(ref look.rightweapon_id_org, "Items");
        c.I32(ref look.leftweapon_id_org, "Items");
        c.I32(ref look.acce1_id_org, "Items");
        c.I32(ref look.acce2_id_org, "Items");
        c.I32(ref look.acce3_id_org, "Items");
        c.I32(ref look.acce4_id_org, "Items");
    }

    internal static void MoreAccessories(RecordCodec c, AvatarDisplay look)
    {
        c.I32(ref look.acce5_id_org, "Items");
        c.I32(ref look.acce6_id_org, "Items");
        c.I32(ref look.acce7_id_org, "Items");
        c.I32(ref look.acce8_id_org, "Items");
    }
}
