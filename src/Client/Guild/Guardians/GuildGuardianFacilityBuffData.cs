using static GuildGuardianFacilityElement;

namespace GELM;

/// <summary>Bonuses that the guild's facilities give to all of the guild's guardians.</summary>
public sealed class GuildGuardianFacilityBuffData
{
    public readonly int hp, atk, matk, def, mdef, cri, cage, revivalGp;

    public GuildGuardianFacilityBuffData(FacilityData[]? facilities, GlobalResources tables)
    {
        foreach (var facility in facilities ?? [])
        {
            if (tables.guildGuardianFacilityData.Find(facility.facility_no) is not { } step || facility.exp_long < step.exp_long)
                continue;
            switch (step.type)
            {
                case eType.HP: hp = step.value; break;
                case eType.ATK: atk = step.value; break;
                case eType.MATK: matk = step.value; break;
                case eType.DEF: def = step.value; break;
                case eType.MDEF: mdef = step.value; break;
                case eType.CRI: cri = step.value; break;
                case eType.CAGE: cage = step.value; break;
                case eType.REVIVAL_GP: revivalGp = step.value; break;
            }
        }
    }
}
