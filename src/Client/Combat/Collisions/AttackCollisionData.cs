/// <summary>The volumes in which skills hit.</summary>
public sealed class AttackCollisionData : DataParseRecordDicAbstract<long, AttackCollisionElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => ReadNumber(tables, reader), ReadElement, area => area.hit_area_no);

    public AttackCollisionElement? Find(long hit_area_no) => FindInternal(hit_area_no);

    /// <summary>The number of a volume or of a group of them. The constants say how wide it is.</summary>
    internal static long ReadNumber(GlobalResources tables, BinaryStreamReader reader) => IsLongMode(tables) ? reader.ReadLong() : reader.ReadInt();

    /// <inheritdoc cref="ReadNumber"/>
    internal static void Number(RecordCodec c, ref long number, string name, string? refersTo = null)
    {
        if (IsLongMode(c.Table.tables))
            c.I64(ref number, refersTo, name);
        else
            c.I32(ref number, refersTo, name);
    }

    static bool IsLongMode(GlobalResources tables) => tables.constData.isCollisionLongId;
}
