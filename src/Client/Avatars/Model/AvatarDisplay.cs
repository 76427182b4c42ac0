/// <summary>The look of a character: its body and the items that show on it.</summary>
public partial class AvatarDisplay : TableSetMember
{
    public int sex_no;
    public int face_id_org;
    public int hair_id_org;
    public int head_id_org;
    public int tops_id_org;
    public int bottoms_id_org;
    public int rightweapon_id_org;
    public int leftweapon_id_org;
    public int acce1_id_org, acce2_id_org, acce3_id_org, acce4_id_org, acce5_id_org, acce6_id_org, acce7_id_org, acce8_id_org;

    public bool isPrevModel;

    int? _aura_id;

    public Color body_color { get; set; } = Color.White;
    public Color hair_color { get; set; } = Color.White;

    public int body_color_id_org
    {
        get;
        set
        {
            field = value;
            body_color = ColorOf(tables.charaSkinColorList, value);
        }
    }

    public int hair_color_id_org
    {
        get;
        set
        {
            field = value;
            hair_color = ColorOf(tables.charaHairColorList, value);
        }
    }

    /// <summary>Shows once the character has reached the highest level.</summary>
    public int aura_id_org { get => _aura_id ??= tables.constData.GetValue("LvCounterStopAuraID", 5041853); set => _aura_id = value; }

    public AvatarDisplay Clone() => (AvatarDisplay)MemberwiseClone();

    /// <summary>Takes over another look, but for its aura.</summary>
    public void set(AvatarDisplay x)
    {
        (sex_no, face_id_org, hair_id_org, isPrevModel) = (x.sex_no, x.face_id_org, x.hair_id_org, x.isPrevModel);
        (body_color_id_org, hair_color_id_org) = (x.body_color_id_org, x.hair_color_id_org);
        SetEquipItemIds(x.head_id_org, x.tops_id_org, x.bottoms_id_org, x.rightweapon_id_org, x.leftweapon_id_org,
            x.acce1_id_org, x.acce2_id_org, x.acce3_id_org, x.acce4_id_org, x.acce5_id_org, x.acce6_id_org, x.acce7_id_org, x.acce8_id_org);
    }

    static Color ColorOf(CharacterColorData colors, int id) => (colors.Find(id) ?? colors.Find(0))?.color ?? Color.White;
}
