/// <summary>Hitboxes of skills: the areas in which an attack hits.</summary>
public sealed class AttackCollisionData : DataParseRecordDicAbstract<long, AttackCollisionElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => ReadNumber(tables, reader), ReadElement, area => area.hit_area_no);

    public AttackCollisionElement? Find(long hit_area_no) => FindInternal(hit_area_no);

    /// <summary>Reads the ID of a hitbox or of a group of them. A game constant determines whether IDs have 32 or 64 bits.</summary>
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
