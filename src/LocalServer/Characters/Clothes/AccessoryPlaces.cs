using GELM.IntegrateEquip;
using static EquipListResponsePacket;

namespace LocalServer;

/// <summary>
/// Extra slots for accessories and job rings. Each slot is unlocked by a quest or an achievement, whose ID is a constant in the tables.
/// </summary>
static class AccessoryPlaces
{
    const int RankOfJobRings = 7;

    /// <summary>Returns the slots within a range of body parts that a character has unlocked.</summary>
    public static IEnumerable<EquipParts> Open(Character character, EquipPart first, EquipPart last, Server server) =>
        META.equipPartsMetas.Where(meta => meta.equipPart >= first && meta.equipPart <= last && IsOpen(character, meta.equipPart, server))
            .Select(meta => meta.serverEquipPart);

    /// <summary>Number of extra accessories that a character can wear.</summary>
    public static int More(Character character, Server server) => Open(character, EquipPart.ArmorAccessory5, EquipPart.ArmorAccessory12, server).Count();

    /// <summary>
    /// Tells the client which extra slots are unlocked: first the slot for the fifth accessory, then those for the rings.
    /// </summary>
    public static void Show(Character character, bool[] flags, Server server)
    {
        flags[0] = IsOpen(character, EquipPart.ArmorAccessory5, server);
        for (var part = EquipPart.JobRing1; part <= EquipPart.JobRing5; part++)
            flags[part - EquipPart.JobRing1 + 1] = IsOpen(character, part, server);
        for (var part = EquipPart.ArmorAccessory6; part <= EquipPart.ArmorAccessory12; part++)
            flags[part - EquipPart.ArmorAccessory1 + 1] = IsOpen(character, part, server);
    }

    static bool IsOpen(Character character, EquipPart part, Server server)
    {
        var rules = server.Tables.constData;
        var key = META.ArmorAccessoryTriggerConstKey(part);
        var no = rules.equipPlaceTrigger(key);
        if (no < 1 || META.IsJobRing(part) && !(server.Tables.jobData.FindByJobID(character.Job)?.jobRank >= RankOfJobRings))
            return false;
        var isDeed = rules.equipPlaceTriggerType(key) != 0;
        return isDeed ? character.Achievements.Contains(no) : character.DoneQuests.ContainsKey(no);
    }
}
