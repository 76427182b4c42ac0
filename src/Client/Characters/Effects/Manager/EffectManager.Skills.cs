// Skills that may be used at any moment have their effects ready.
public partial class EffectManager
{
    readonly List<string> skillEffectNameList = [];

    public void LoadEffectsBySkillItem(SkillItemElement skillItem, FieldPlayerController? owner)
    {
        skillEffectNameList.Clear();
        skillItem.GetSkillIds(skillEffectNameList);
        LoadEffectsBySkillIds(skillEffectNameList, owner);
    }

    /// <summary>Loads what the usual attack with a weapon shows.</summary>
    public void LoadEffectsByWepCateDefSkill(byte weaponCategoryNo, byte dualType, byte leftWeaponType)
    {
        if (GlobalResources.instance.weaponCategoryData.Find(weaponCategoryNo, dualType) is { defaultSkillItemNo: >= 1 and var number }
            && GlobalResources.instance.skillItemData.Find(number) is { } skillItem)
            LoadEffectsBySkillItem(skillItem, PlayerController.inst);
    }

    public void LoadEffectsBySkillIds(IEnumerable<string> skillIds, FieldPlayerController? owner)
    {
        var (right, left) = owner.Exists() ? (owner.rightAvatarWeaponType, owner.leftAvatarWeaponType) : default;
        foreach (var effect in SkillElement.GetEffectsBySkills(SkillElement.GetSkillElementsAddDeriveSkills(skillIds, right, left)))
            LoadEffectResource(effect, isResident: true);
    }
}
