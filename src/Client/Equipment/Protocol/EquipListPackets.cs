public sealed class EquipListRequestPacket : EmptyRequestPacket;

/// <summary>Equipped items of the player's own character, and the contents of its cases. Items are listed by unique ID.</summary>
public sealed partial class EquipListResponsePacket : ResponsePacket
{
    public readonly long[] inEquipItemList = new long[(int)EquipParts.Max];
    public readonly long[] avatarItemList = new long[(int)AvatarParts.Max];

    public int equipAccessoryCapacity, avatarAccessoryCapacity;
    public readonly bool[] is_available_equip_accessory = new bool[(int)AccessoryExtendParts.Max];
    public readonly bool[] is_available_avatar_accessory = new bool[(int)AvatarParts.Max];
    public readonly bool[] is_available_equip_exclusive_accessory = new bool[(int)ExclusiveAccessoryExtendParts.Max];

    public List<long>? crystalCaseAffectList = [], elementCaseAffectList = [], resistCaseAffectList = [], petCaseAffectList = [];
    public List<long>? arousalCaseAffectList = [], limitOverCaseAffectList = [], refineCaseAffectList = [];
    public List<long>? soulOrbCaseAffectList = [], extraSoulOrbCaseAffectList = [];
    public int crystalCaseCapacity, elementCaseCapacity, resistCaseCapacity, petCaseCapacity;
    public int arousalCaseCapacity, limitOverCaseCapacity, refineCaseCapacity;
    public int soulOrbCaseCapacity, extraSoulOrbCaseCapacity, extraSoulOrbCaseAffectCount;

    /// <summary>Unique ID of the pet that accompanies the character.</summary>
    public long takingPetUid;
}
