namespace GELM.IntegrateEquip;

/// <summary>What is shown together on the equipment screen.</summary>
public enum EquipGroup
{
    /// <summary>A gap in the list of groups.</summary>
    Blank = -1,
    None, EquipSet, Armor, Accessory1, Accessory2, Jewelry1, Jewelry2, JobRing, Crystal, Element, Resist, Arousal, LimitOver, Refine,
    SoulOrb, SoulOrbEx, AvatarArmor, AvatarAccessory1, AvatarAccessory2, Pet,
}
