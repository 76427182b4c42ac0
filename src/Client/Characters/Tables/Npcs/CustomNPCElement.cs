using System.Globalization;

/// <summary>Clothes, weapons and animations of an NPC.</summary>
public sealed class CustomNPCElement : TableSetMember, ITableRecord
{
    public int id;
    public int face, skin_color, hair, hair_color;
    public int head_item, tops_item, bottoms_item;
    public int right_weapon_item, left_weapon_item;
    public int accessory1_item, accessory2_item;
    public string base_animation = "cm_standby";
    public string[] add_animations = ["", "", "", ""];
    public byte sex;
    public bool is_sheathing_right_weapon, is_sheathing_left_weapon;
    public int pet_id;
    public float add_character_scale;

    public AvatarDisplay avatar_display => new()
    {
        sex_no = sex,
        face_id_org = face,
        body_color_id_org = skin_color,
        hair_id_org = hair,
        hair_color_id_org = hair_color,
        head_id_org = head_item,
        tops_id_org = tops_item,
        bottoms_id_org = bottoms_item,
        rightweapon_id_org = right_weapon_item,
        leftweapon_id_org = left_weapon_item,
        acce1_id_org = accessory1_item,
        acce2_id_org = accessory2_item,
    };

    /// <summary>Animations of the NPC, beginning with the one for standing. Animations that do not exist are left out.</summary>
    public List<SysmotionElement> GetAllMotionElementList(byte equipWeaponCategory, byte dualWeaponType) =>
        [.. add_animations.Where(name => name.Length > 0).Prepend(base_animation)
            .Select(name => tables.sysMotionData.Find(sex, equipWeaponCategory, dualWeaponType, name)).OfType<SysmotionElement>()];

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.SkipStr8();
        face = Number(c, nameof(face), "Facetypes");
        skin_color = Number(c, nameof(skin_color), "SkinRGBs");
        hair = Number(c, nameof(hair), "Hairtypes");
        hair_color = Number(c, nameof(hair_color), "HairRGBs");
        head_item = Number(c, nameof(head_item), "Items");
        tops_item = Number(c, nameof(tops_item), "Items");
        bottoms_item = Number(c, nameof(bottoms_item), "Items");
        right_weapon_item = Number(c, nameof(right_weapon_item), "Items");
        left_weapon_item = Number(c, nameof(left_weapon_item), "Items");
        accessory1_item = Number(c, nameof(accessory1_item), "Items");
        accessory2_item = Number(c, nameof(accessory2_item), "Items");
        c.Str8(ref base_animation, "motion types");
        c.Each(add_animations, (c, ref name) => c.Str8(ref name, "motion types", nameof(add_animations)));
        c.SkipStr8();
        c.SkipStr8();
        c.U8(ref sex);
        c.Bool(ref is_sheathing_right_weapon);
        c.Bool(ref is_sheathing_left_weapon);
        pet_id = Number(c, nameof(pet_id), "Pets");
        add_character_scale = float.TryParse(c.Str8(nameof(add_character_scale)), CultureInfo.InvariantCulture, out var scale) ? scale : 0;
    }

    static int Number(RecordCodec c, string name, string table)
    {
        _ = int.TryParse(c.Str8(name), CultureInfo.InvariantCulture, out var number);
        c.Refer(name, table, [number]);
        return number;
    }
}
