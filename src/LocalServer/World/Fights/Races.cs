/*
 * Maps a race number to the matching field of a BuffAffectInfo, once for damage dealt and once for
 * protection. Both methods return a reference to the field instead of its value, so one switch
 * serves for reading a bonus and for adding to it. They cover the same races, so a new race needs
 * a case in both.
 */
using static MonsterRaceElement;

namespace LocalServer;

/// <summary>Damage and protection bonuses against single races of monsters, as fractions: 0.5 means 50%.</summary>
static class Races
{
    /// <summary>
    /// Assigning through the result changes the sum itself: DamageTo(race, sum) += 0.1f raises that
    /// bonus by 10%.
    /// </summary>
    public static ref float DamageTo(int race, BuffAffectInfo sum)
    {
        switch ((MONSTER_RACE)race)
        {
            case MONSTER_RACE.ANIMAL: return ref sum.addAnimalRaceDamageUpRate;
            case MONSTER_RACE.INSECT: return ref sum.addInsectRaceDamageUpRate;
            case MONSTER_RACE.PLANT: return ref sum.addPlantRaceDamageUpRate;
            case MONSTER_RACE.AQUATIC: return ref sum.addAquaticRaceDamageUpRate;
            case MONSTER_RACE.HUMAN: return ref sum.addPlayerRaceDamageUpRate;
            case MONSTER_RACE.SPIRIT: return ref sum.addSpiritRaceDamageUpRate;
            case MONSTER_RACE.ASMODIAN: return ref sum.addAsmodianRaceDamageUpRate;
            case MONSTER_RACE.PHANTOM: return ref sum.addPhantomRaceDamageUpRate;
            // Numbers without a case cause no error, but all share this one field.
            default: return ref sum.addInvalidRaceDamageUpRate;
        }
    }

    public static ref float ProtectionFrom(int race, BuffAffectInfo sum)
    {
        switch ((MONSTER_RACE)race)
        {
            case MONSTER_RACE.ANIMAL: return ref sum.addAnimalRaceResistRate;
            case MONSTER_RACE.INSECT: return ref sum.addInsectRaceResistRate;
            case MONSTER_RACE.PLANT: return ref sum.addPlantRaceResistRate;
            case MONSTER_RACE.AQUATIC: return ref sum.addAquaticRaceResistRate;
            case MONSTER_RACE.HUMAN: return ref sum.addPlayerRaceResistRate;
            case MONSTER_RACE.SPIRIT: return ref sum.addSpiritRaceResistRate;
            case MONSTER_RACE.ASMODIAN: return ref sum.addAsmodianRaceResistRate;
            case MONSTER_RACE.PHANTOM: return ref sum.addPhantomRaceResistRate;
            default: return ref sum.addInvalidRaceResistRate;
        }
    }
}
