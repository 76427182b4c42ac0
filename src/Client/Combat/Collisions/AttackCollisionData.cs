/// <summary>The volumes in which skills hit.</summary>
public sealed class AttackCollisionData : DataParseRecordDicAbstract<long, AttackCollisionElement>
{
    static bool isLongMode => GlobalResources.instance.constData.GetValue("ClientConst_CollisionLongMode", false);

    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadNumber, ReadElement, area => area.hit_area_no);

    public AttackCollisionElement? Find(long hit_area_no) => FindInternal(hit_area_no);

    /// <summary>The number of a volume or of a group of them. The constants say how wide it is.</summary>
    internal static long ReadNumber(BinaryStreamReader reader) => isLongMode ? reader.ReadLong() : reader.ReadInt();

    /// <inheritdoc cref="ReadNumber"/>
    internal static void Number(RecordCodec c, ref long number) => Number(c, ref number, nameof(number));

    internal static void Number(RecordCodec c, ref long number, string name)
    {
        if (isLongMode)
            c.I64(ref number, name: name);
        else
            c.I32(ref number, name: name);
    }
}
