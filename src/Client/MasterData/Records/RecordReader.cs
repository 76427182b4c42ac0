/// <summary>Reads a record from its file. Fields that are missing in the file become zero or empty.</summary>
public sealed class RecordReader(DataAbstract table, BinaryStreamReader reader) : RecordCodec(table)
{
    /// <summary>
    /// Asks the stream on each access, so the answer changes as fields are consumed.
    /// </summary>
    public override bool More => !reader.endOfStream;

    public override void Skip(int size) => reader.Skip(size);
    public override void SkipStr8() => reader.SkipShortString();
    public override void SkipStr16() => reader.SkipString();

    /// <summary>
    /// The passed value is ignored; width alone decides how many bytes are consumed, and widths not
    /// named here read a long.
    /// </summary>
    protected override long Whole(long value, Type type, WholeNumber width, string? refersTo, string name) => width switch
    {
        WholeNumber.U8 => reader.ReadByte(),
        WholeNumber.I16 => reader.ReadShort(),
        WholeNumber.I32 => reader.ReadInt(),
        _ => reader.ReadLong(),
    };

    protected override bool Bool(bool value, string name) => reader.ReadBool();
    protected override float F32(float value, string name) => reader.ReadFloat();
    /// <summary>
    /// A null from the stream becomes empty text. The isLong flag must match the one used for
    /// writing, or later fields shift.
    /// </summary>
    protected override string Text(string? value, bool isLong, string? refersTo, string name) => reader.ReadString(isLong) ?? "";
}
