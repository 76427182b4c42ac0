/// <summary>What a monster is as a guardian.</summary>
public sealed class GuildGuardianInfoListData : DataParseAllDicAbstract<int, GuildGuardianInfoListElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, guardian => guardian.mob_no);

    public GuildGuardianInfoListElement? Find(int mob_no) => FindInternal(mob_no);
}

public sealed class GuildGuardianInfoListElement : ITableRecord
{
    public int mob_no;

    /// <summary>Guild points to bring it back in a siege.</summary>
    public int cost_gp;

    // How it stands in a preview
    public float y_correction, scale = 1;

    /// <summary>What a status point gives.</summary>
    public float hp, atk, matk, def, mdef, cri;
    public int previewID;

    /// <summary>What that costs a guild.</summary>
    /// <param name="cut">What it has saved by its facilities.</param>
    /// <param name="count">How many guardians its alliance has.</param>
    /// <param name="constants">Says how much more each further one costs.</param>
    public int PriceToReturn(int cut, int count, ConstData constants) =>
        Math.Max(cost_gp - cut + Math.Max(count - 1, 0) * constants.siegeMultiGuardianCost, 0);

    public void Fields(RecordCodec c)
    {
        c.I32(ref mob_no, "Monsters");
        c.I32(ref cost_gp);
        c.F32(ref y_correction);
        c.F32(ref scale);
        c.F32(ref hp);
        c.F32(ref atk);
        c.F32(ref matk);
        c.F32(ref def);
        c.F32(ref mdef);
        c.F32(ref cri);
        if (c.More)
            c.I32(ref previewID, "PreviewSettings");
    }
}
