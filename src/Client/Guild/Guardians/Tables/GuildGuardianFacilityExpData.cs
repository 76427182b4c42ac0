using static GuildGuardianFacilityElement;

/// <summary>Table of the experience that items give to each type of facility.</summary>
public sealed class GuildGuardianFacilityExpData : DataAbstract<GuildGuardianFacilityExpElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    /// <summary>Returns all items that give experience to this type of facility.</summary>
    public List<GuildGuardianFacilityExpElement> Find(eType type) => FindAllInternal(item => item.GetExp(type) > 0);
}

public sealed class GuildGuardianFacilityExpElement : ITableRecord
{
    public int item_no;
    public int exp_hp, exp_atk, exp_matk, exp_def, exp_mdef, exp_cri, exp_cage, exp_revival_gp;

    public int GetExp(eType type) => type switch
    {
        eType.HP => exp_hp,
        eType.ATK => exp_atk,
        eType.MATK => exp_matk,
        eType.DEF => exp_def,
        eType.MDEF => exp_mdef,
        eType.CRI => exp_cri,
        eType.CAGE => exp_cage,
        eType.REVIVAL_GP => exp_revival_gp,
        _ => 0,
    };

    public void Fields(RecordCodec c)
    {
        c.I32(ref item_no, "Items");
        c.I32(ref exp_hp);
        c.I32(ref exp_atk);
        c.I32(ref exp_matk);
        c.I32(ref exp_def);
        c.I32(ref exp_mdef);
        c.I32(ref exp_cri);
        c.I32(ref exp_cage);
        c.I32(ref exp_revival_gp);
    }
}
