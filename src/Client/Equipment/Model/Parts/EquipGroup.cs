namespace GELM.IntegrateEquip;

/// <summary>Groups of equipment slots that the equipment window shows together.</summary>
public enum EquipGroup
{
    /// <summary>An empty line in the list of groups.</summary>
    Blank = -1,
    None, EquipSet, Armor, Accessory1, Accessory2, Jewelry1, Jewelry2, JobRing, Crystal, Element, Resist, Arousal, LimitOver, Refine,
    SoulOrb, SoulOrbEx, AvatarArmor, AvatarAccessory1, AvatarAccessory2, Pet,
}
