/// <summary>Table with additional data of the monsters that can be guardians.</summary>
public sealed class GuildGuardianInfoListData : DataParseAllDicAbstract<int, GuildGuardianInfoListElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, guardian => guardian.mob_no);

    public GuildGuardianInfoListElement? Find(int mob_no) => FindInternal(mob_no);
}

public sealed class GuildGuardianInfoListElement : ITableRecord
{
    public int mob_no;

    /// <summary>Price in guild points to revive the guardian during a siege.</summary>
    public int cost_gp;

    // Vertical offset and scale of the guardian's model in the preview.
    public float y_correction, scale = 1;

    /// <summary>Value that one status point adds to each attribute.</summary>
    public float hp, atk, matk, def, mdef, cri;
    public int previewID;

    /// <summary>Returns the price in guild points to revive the guardian during a siege.</summary>
    /// <param name="cut">Discount from the guild's facilities.</param>
    /// <param name="count">Number of guardians in the alliance.</param>
    /// <param name="constants">Constants with the additional price for each further guardian.</param>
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
