/*
 * Decides which equipment slots exist and explains to the player how a locked one is opened.
 * CheckSlotValid compares a slot with the game's constants, while LockReleaseConditionText picks a
 * text by type of slot and passes the more complex cases to TriggerText, AccessoryText and
 * CostumeText. These look up a quest, achievement or item and fall back to a general text if it is
 * not found. The keys of the constants and the positions within a case are calculated from the
 * numeric values of EquipPart, so renumbering that enum changes the results here.
 */
using SystemExtension.String;
using static GELM.IntegrateEquip.EquipPart;
using static StringTable.TableData;

namespace GELM.IntegrateEquip;

// Equipment slots that are unlocked one after the other during the game.
public static partial class META
{
    const int RankOfJobRings = 7;

    static ConstData Constants => GlobalResources.instance.constData;

    /// <summary>
    /// Without a jobElement the comparison with null gives false, so the job rings count as locked.
    /// </summary>
    public static bool isReleaseJobRing => PlayerController.inst.jobElement?.jobRank >= RankOfJobRings;

    /// <summary>Whether an equipment slot exists in this version of the game at all, locked or unlocked.</summary>
    public static bool CheckSlotValid(EquipPart part)
    {
        if (part == ElementAccessory && !Constants.enableElementAccessory)
            return false;
        // The && binds first: this covers accessories from ArmorAccessory6 on, and job rings.
        // ArmorAccessory5 is not checked against its trigger here and counts as existing.
        if (IsAccessory(part) && part >= ArmorAccessory6 || IsJobRing(part))
            return Constants.equipPlaceTrigger(ArmorAccessoryTriggerConstKey(part)) > 0;
        // A case slot exists if the limit covers all places up to and including it. With a rate of
        // 10 and a limit of 30, the third slot needs 30 and exists, but the fourth needs 40 and
        // does not. Slots outside the cases, and AccompanyPet, pass without a limit.
        return IsCrystal(part) ? Constants.crystalCaseCompressRate * (part - Crystal1 + 1) <= CrystalCaseUtil.GetCrystalCaseLimitExtend()
            : IsElement(part) ? Constants.elementCaseCompressRate * (part - Element1 + 1) <= ElementCaseUtil.GetElementCaseLimitExtend()
            : IsResist(part) ? Constants.resistCaseCompressRate * (part - Resist1 + 1) <= ConditionCaseUtil.GetConditionCaseLimitExtend()
            : part == AccompanyPet || !IsPet(part) || Constants.petCaseCompressRate * (part - PetCase1 + 1) <= Constants.petCaseExtendMax;
    }

    /// <summary>Name of the constant that contains the quest or achievement which unlocks an equipment slot.</summary>
    public static string ArmorAccessoryTriggerConstKey(EquipPart part) => part switch
    {
        >= ArmorAccessory5 and <= ArmorAccessory12 => $"EquipAccessoriesExpansion{(int)part + 1}TriggerNo",
        >= JobRing1 and <= JobRing5 => $"EquipAccessoriesExpansion{(int)part - 11}TriggerQuestNo",
        _ => "",
    };

    /// <summary>
    /// With consecutive enum values, AvatarAccessory6 gives the suffix 1 and AvatarAccessory8 gives
    /// 3.
    /// </summary>
    public static string AvatarAccessoryTriggerConstKey(EquipPart part) =>
        part is >= AvatarAccessory6 and <= AvatarAccessory8 ? $"AvatarSlotExtendConditionId{part - AvatarAccessory5}" : "";

    /// <summary>Text that tells the player how to unlock an equipment slot.</summary>
    public static string LockReleaseConditionText(EquipPart part) => part switch
    {
        _ when IsCrystal(part) => StringTable.GetStringTable(IntegrateEquipLock1, CrystalCaseUtil.GetCrystalCaseReleaseLv()),
        _ when IsElement(part) => StringTable.GetStringTable(IntegrateEquipLock2, ElementCaseUtil.GetElementCaseReleaseLv()),
        _ when IsResist(part) => StringTable.GetStringTable(IntegrateEquipLock3, ConditionCaseUtil.GetConditionCaseReleaseLv()),
        _ when IsPet(part) && part != AccompanyPet => StringTable.GetStringTable(IntegrateEquipLock12),
        >= ArmorAccessory1 and <= ArmorAccessory4 => AccessoryText(part),
        ArmorAccessory5 when Constants.equipPlaceTrigger(ArmorAccessoryTriggerConstKey(part)) < 1 => StringTable.GetStringTable(IntegrateEquipLock4),
        >= ArmorAccessory5 and <= JobRing5 => TriggerText(part),
        >= AvatarAccessory1 and <= AvatarAccessory4 => StringTable.GetStringTable(IntegrateEquipLock9),
        AvatarAccessory5 => StringTable.GetStringTable(IntegrateEquipLock5),
        >= AvatarAccessory6 and <= AvatarAccessory8 => CostumeText(part),
        _ => StringTable.GetStringTable(IntegrateEquipLock14),
    };

    public static string LockTriggerConditionText(EquipPart part, int triggerNo, int triggerType)
    {
        // A triggerType of 0 means that triggerNo is looked up among the quests; other values
        // select the achievements.
        var (text, name) = triggerType != 0
            ? (IntegrateEquipLock13, GlobalResources.instance.achievementData.Find(triggerNo)?.name)
            : (IntegrateEquipLock11, GlobalResources.instance.questData.Find(triggerNo)?.name);
        // The name is null if nothing was found under the number, so a text without a name is
        // shown instead.
        return name is null ? StringTable.GetStringTable(IntegrateEquipUI6) : StringTable.GetStringTable(text, Label(part), name.ToFlatText(nonBreak: true));
    }

    static string TriggerText(EquipPart part)
    {
        var key = ArmorAccessoryTriggerConstKey(part);
        var no = Constants.equipPlaceTrigger(key);
        var type = Constants.equipPlaceTriggerType(key);
        // Numbers below 1 mean that no trigger is set. ArmorAccessory5 does not get here with such
        // a number, because LockReleaseConditionText handles that case first.
        return no < 1 ? StringTable.GetStringTable(IntegrateEquipLock14) : LockTriggerConditionText(part, no, type);
    }

    /// <summary>
    /// The four slots share one extension item, so their texts differ only in the label.
    /// </summary>
    static string AccessoryText(EquipPart part) => GlobalResources.instance.itemData.Find(Constants.equipAccessoryExtendItemNo) is { } item
        ? StringTable.GetStringTable(IntegrateEquipLock16, Label(part), item.fullName)
        : StringTable.GetStringTable(IntegrateEquipLock8);

    static string CostumeText(EquipPart part)
    {
        var key = AvatarAccessoryTriggerConstKey(part);
        if (GlobalResources.instance.itemData.Find(Constants.avatarPlaceItemNo(key)) is not { } item)
            return StringTable.GetStringTable(IntegrateEquipLock14);
        // The same key leads to both the item and the achievement. The item is required for a
        // specific text, while the achievement only adds a second condition to it.
        return GlobalResources.instance.achievementData.Find(Constants.avatarPlaceTrigger(key)) is { } achievement
            ? StringTable.GetStringTable(IntegrateEquipLock15, Label(part), item.fullName, achievement.name.ToFlatText(nonBreak: true))
            : StringTable.GetStringTable(IntegrateEquipLock16, Label(part), item.fullName);
    }

    static string Label(EquipPart part) => StringTable.GetStringTable(ToMeta(part).nameKey);
}
