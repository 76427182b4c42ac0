public sealed class JobExampleAvatarElement : ITableRecord
{
    public int jobId;
    public readonly AvatarDisplay avatarDisplay = new();

    public void Fields(RecordCodec c)
    {
        var look = avatarDisplay;
        var bodyColor = look.body_color_id_org;
        var hairColor = look.hair_color_id_org;
        if (IsOld(c))
            c.U8(ref jobId);
        else
            c.Skip(1);
        c.U8(ref look.sex_no);
        c.I32(ref look.face_id_org, "Facetypes");
        c.I32(ref bodyColor, "SkinRGBs");
        c.I32(ref look.hair_id_org, "Hairtypes");
        c.I32(ref hairColor, "HairRGBs");
        look.body_color_id_org = bodyColor;
        look.hair_color_id_org = hairColor;
        AvatarsElement.Worn(c, look);
        AvatarsElement.MoreAccessories(c, look);
        if (!IsOld(c))
            c.I32(ref jobId, "Features");
    }

    // Files of the first revision store the job's ID in one byte.
    static bool IsOld(RecordCodec c) => c.revision == 0;
}
