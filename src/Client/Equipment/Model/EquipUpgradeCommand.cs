namespace Equip;

/// <summary>Types of improvements for an item.</summary>
public enum EquipUpgradeCommand
{
    None = 0,
    Blank = 1,
    Upgrade = 10,
    BulkUpgrade = 11,
    Evolution = 20,
    BulkEvolution = 21,
    MultiEvolution = 22,
    Arousal = 30,
    MultiArousal = 31,
    LegacyElementAssign = 40,
    ExtraElementAssign = 41,
    ElementAssign = 42,
    TypeAssign = 50,
    Inheritance = 60,
    LimitOver = 70,
    GrowSoulOrb = 80,
    AdvanceEvolution = 90,
    JobRingUpgrade = 100,
    ItemRefine = 110,
    ElementExtract = 120,
    MultiItemRefine = 130,
    ElementStrengthening = 1000,
    SlotUnLock = 1001,
    SlotAttach = 1002,
    SlotDetach = 1003,
    PetUpgrade = 1004,
    PetEvolution = 1005,
}
