/// <summary>One effect of an extra buff.</summary>
public sealed partial class BuffExElement : ITableRecord
{
    public int id;
    public BuffExEffectType effect_type;
    public int effect_value;
    public int effect_time;
    public bool effect_is_time_abs;
    public string effect_script = "";

    public BuffExEffectType effectType => effect_type;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.U8(ref effect_type);
        c.I32(ref effect_value);
        c.I32(ref effect_time);
        c.Bool(ref effect_is_time_abs);
        c.Str8(ref effect_script);
    }
}
