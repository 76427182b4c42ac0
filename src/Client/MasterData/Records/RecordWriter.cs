/// <summary>Writes a record in the format that <see cref="RecordReader"/> reads. Bytes that the game does not use are zero.</summary>
public class RecordWriter(DataAbstract table, BinaryStreamWriter writer) : RecordCodec(table)
{
    /// <summary>Version that is higher than that of any layout. Using it writes all fields.</summary>
    public static readonly DataAbstract.HeaderInfo NewestLayout = new(0, 99, 99, 99, []);

    protected override DataAbstract.HeaderInfo layout => NewestLayout;
    public override bool More => true;

    public override void Skip(int size) => writer.stream.Write(new byte[size]);
    public override void SkipStr8() => writer.WriteString("", isLongLen: false);
    public override void SkipStr16() => writer.WriteString("", isLongLen: true);

    protected override long Whole(long value, Type type, WholeNumber width, string? refersTo, string name)
    {
        switch (width)
        {
            case WholeNumber.U8: writer.WriteByte((byte)value); break;
            case WholeNumber.I16: writer.WriteShort((short)value); break;
            case WholeNumber.I32: writer.WriteInt((int)value); break;
            default: writer.WriteLong(value); break;
        }
        return value;
    }

    protected override bool Bool(bool value, string name)
    {
        writer.WriteBool(value);
        return value;
    }

    protected override float F32(float value, string name)
    {
        writer.WriteFloat(value);
        return value;
    }

    protected override string Text(string? value, bool isLong, string? refersTo, string name)
    {
        if (value is null)
            throw new NotSupportedException($"{name} of {Table.GetType().Name} is kept converted; its record is written from text only.");
        writer.WriteString(value, isLong);
        return value;
    }
}
