// What a new character looks like.
public sealed partial class CharacterCreateControl
{
    public static AvatarDisplay CreateAvatarDisplay(CharacterSetting charaSetting)
    {
        var tables = GlobalResources.instance;
        var sex = charaSetting.curGender;
        var look = new AvatarDisplay
        {
            sex_no = sex,
            face_id_org = tables.charCreateSelFaceTypeData.GetFaceIdBySex(sex, charaSetting.curFace),
            hair_id_org = tables.charCreateSelHairTypeData.GetHairIdBySex(sex, charaSetting.curHairStyle),
            body_color_id_org = tables.charCreateSelBodyColorData.elements[charaSetting.curSkin],
            hair_color_id_org = tables.charCreateSelHairColorData.elements[charaSetting.curHairColor],
        };
        foreach (var itemNo in tables.charaCreateEquips.elements)
        {
            if (tables.itemData.Find(itemNo) is { } item && SiteFor(item, look) is { } site)
                look.SetEquipItemId(itemNo, site);
        }
        return look;
    }

    static EquipSite? SiteFor(ItemElement item, AvatarDisplay look) => item switch
    {
        { isWeaponCategory: true } => look.rightweapon_id_org == 0 ? EquipSite.RightHand : EquipSite.LeftHand,
        { isHead: true } => EquipSite.Head,
        { isTop: true } => EquipSite.Tops,
        { isBottom: true } => EquipSite.Bottoms,
        { isShield: true } => EquipSite.LeftHand,
        { isAvatarArmor: true, itemsubKind: ItemElement.NewItemSubKind.ACCESSORY } => look.acce1_id_org == 0 ? EquipSite.Accessory1 : EquipSite.Accessory2,
        { isAvatarArmor: true, isCompositeArmor: true } => EquipSite.Tops,
        _ => null,
    };
}
