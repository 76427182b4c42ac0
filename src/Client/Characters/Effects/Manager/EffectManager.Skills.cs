// Loads the effects of skills in advance, because the skills may be used at any moment.
public partial class EffectManager
{
    readonly List<string> skillEffectNameList = [];

    public void LoadEffectsBySkillItem(SkillItemElement skillItem, FieldPlayerController? owner)
    {
        skillEffectNameList.Clear();
        skillItem.GetSkillIds(skillEffectNameList);
        LoadEffectsBySkillIds(skillEffectNameList, owner);
    }

    /// <summary>Loads the effects of a weapon's normal attack.</summary>
    public void LoadEffectsByWepCateDefSkill(byte weaponCategoryNo, byte dualType, byte leftWeaponType)
    {
        if (GlobalResources.instance.weaponCategoryData.Find(weaponCategoryNo, dualType) is { defaultSkillItemNo: >= 1 and var number }
            && GlobalResources.instance.skillItemData.Find(number) is { } skillItem)
            LoadEffectsBySkillItem(skillItem, PlayerController.inst);
    }

    /// <summary>Loads the effects of all skills that other players can use with these weapons.</summary>
    public void LoadEffectsByWeapon(byte right, byte dual, byte left)
    {
        var attack = GlobalResources.instance.weaponCategoryData.Find(right, dual)?.defaultSkillItemNo;
        Load(GlobalResources.instance.skillItemData.FindAll(skill => skill.skill_item_no == attack || skill.IsActiveSkill && skill.IsUsedSkill(right, dual, left))
            .SelectMany(skill => skill.GetSkillIds()), right, left, isResident: false);
    }

    public void LoadEffectsBySkillIds(IEnumerable<string> skillIds, FieldPlayerController? owner)
    {
        var (right, left) = owner.Exists() ? (owner.rightAvatarWeaponType, owner.leftAvatarWeaponType) : default;
        Load(skillIds, right, left, isResident: true);
    }

    void Load(IEnumerable<string> skillIds, int right, int left, bool isResident)
    {
        foreach (var effect in SkillElement.GetEffectsBySkills(SkillElement.GetSkillElementsAddDeriveSkills(skillIds, right, left)))
            LoadEffectResource(effect, isResident);
    }
}
