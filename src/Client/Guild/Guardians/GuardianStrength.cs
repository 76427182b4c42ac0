namespace GELM;

/// <summary>
/// Strength of a guild's guardian (a monster that fights for the guild). It depends on the kind of monster, its status points and the
/// guild's facilities.
/// </summary>
public readonly record struct GuardianStrength(long Hp, int Atk, int MostAtk, int MAtk, int MostMAtk, int Def, int MDef, int Hit)
{
    /// <summary>Divisor for the bonus of guild members: each member gets a hundredth of the guardian's strength.</summary>
    const int Share = 100;

    /// <summary>Bonus that every guild member gets in fights while the guardian is appointed.</summary>
    public GuardianStrength ForMembers => new(Hp / Share, Atk / Share, MostAtk / Share, MAtk / Share, MostMAtk / Share, Def / Share, MDef / Share, Hit / Share);

    public static GuardianStrength Of(MonsterElement monster, GuildGuardianInfoListElement info, GuardianData guardian, GuildGuardianFacilityBuffData buff)
    {
        var atk = buff.atk + (int)(info.atk * guardian.atk);
        var matk = buff.matk + (int)(info.matk * guardian.matk);
        return new(monster.status_mhp + buff.hp + (long)(info.hp * guardian.mhp), monster.weapon_min_atk + atk, monster.weapon_max_atk + atk,
            monster.weapon_min_magatk + matk, monster.weapon_max_magatk + matk, monster.protector_phydef + buff.def + (int)(info.def * guardian.def),
            monster.protector_magdef + buff.mdef + (int)(info.mdef * guardian.mdef), monster.status_dex + buff.cri + (int)(info.cri * guardian.cri));
    }
}
