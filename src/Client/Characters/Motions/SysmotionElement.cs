public sealed class SysmotionElement : ITableRecord
{
    const int SoundRevision = 3;

    /// <summary>Sex of the character: 0 male, 1 female.</summary>
    public byte sex_no;
    public byte weapon_category;

    public string motion_type = "";
    public string file_path = "", motion_name = "";
    public string voiceType = "";
    public float voiceStartTime;
    public bool is_load_first = true;
    public string soundPath = "";
    public float soundDelay;

    public void Fields(RecordCodec c)
    {
        c.U8(ref sex_no);
        c.U8(ref weapon_category);
        c.Str8(ref motion_type);
        var (bundle, asset) = DataAbstract.GetMotionAssetBundlePath(c.Str8("motion", "motions"));
        file_path = bundle ?? "";
        motion_name = asset ?? "";
        c.Str8(ref voiceType);
        c.F32(ref voiceStartTime);
        c.Bool(ref is_load_first);
        if (c.revision < SoundRevision)
            return;
        c.Str8(ref soundPath, "sounds");
        c.F32(ref soundDelay);
    }
}
