namespace GELM.IntegrateEquip;

/// <summary>
/// Slots for items and pets in the equipment window. Slots of the same type have consecutive values, so the index of a slot is its
/// difference from the first one.
/// </summary>
public enum EquipPart
{
    None = -1,
    RightWeapon, LeftWeapon, ArmorHead, ArmorTop, ArmorBottom,
    ArmorAccessory1, ArmorAccessory2, ArmorAccessory3, ArmorAccessory4, ArmorAccessory5, ArmorAccessory6,
    ArmorAccessory7, ArmorAccessory8, ArmorAccessory9, ArmorAccessory10, ArmorAccessory11, ArmorAccessory12,
    JobRing1, JobRing2, JobRing3, JobRing4, JobRing5,
    Pierce1, Pierce2, Necklace1, Bracelet1, Bracelet2, Anklet1, Anklet2, Crown1, Belt1, Mount, Orb,
    Crystal1, Crystal2, Crystal3, Crystal4, Crystal5, Crystal6,
    Element1, Element2, Element3, Element4, Element5, Element6,
    Resist1, Resist2, Resist3, Resist4, Resist5, Resist6,
    Arousal1, Arousal2, Arousal3, Arousal4, Arousal5,
    LimitOver1, LimitOver2, LimitOver3, LimitOver4, LimitOver5,
    Refine1, Refine2, Refine3, Refine4, Refine5,
    AvatarRightWeapon, AvatarLeftWeapon, AvatarHead, AvatarTop, AvatarBottom,
    AvatarAccessory1, AvatarAccessory2, AvatarAccessory3, AvatarAccessory4,
    AvatarAccessory5, AvatarAccessory6, AvatarAccessory7, AvatarAccessory8,
    AccompanyPet, PetCase1, PetCase2, PetCase3, PetCase4, PetCase5, PetCase6,
    ElementAccessory,
    Max,
}
