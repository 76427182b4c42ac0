/// <summary>
/// Reads a colour whose red, green and blue are stored as bytes but kept as fractions of 255, with
/// alpha fixed at 1.
/// </summary>
public sealed class CharacterColorElement : ITableRecord
{
    public byte id;
    public string name = "";
    public Color color = Color.White;

    public void Fields(RecordCodec c)
    {
        c.U8(ref id);
        c.SkipStr8();
        c.Str8(ref name, id, column: 1);
        var red = ToByte(color.R);
        var green = ToByte(color.G);
        var blue = ToByte(color.B);
        c.U8(ref red);
        c.U8(ref green);
        c.U8(ref blue);
        color = new(red / 255f, green / 255f, blue / 255f, 1);
    }

    /// <summary>
    /// Rounding recovers the byte from the fraction; a plain cast would cut 127.99 down to 127
    /// instead of giving 128.
    /// </summary>
    static byte ToByte(float part) => (byte)MathF.Round(part * 255);
}
