/// <summary>Table of the shapes into which summoners can be transformed.</summary>
public sealed class SummonerTransformData : DataParseRecordDicAbstract<int, SummonerTransformElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, row => row.id);

    public SummonerTransformElement? Find(int id) => FindInternal(id);
}

public sealed class SummonerTransformElement : ITableRecord
{
    public enum TransformType { None, Avatar, Monster }

    public int id;

    /// <summary>ID of the set of skills that replaces the shortcut bar during the transformation.</summary>
    public int fixedShortcutId;
    public TransformType transformType;

    /// <summary>ID of the monster or appearance into which the character transforms.</summary>
    public int transformTypeId;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.I32(ref fixedShortcutId, "FixedShortcut");
        c.I32(ref transformType);
        c.I32(ref transformTypeId, transformType switch { TransformType.Avatar => "Avatars", TransformType.Monster => "Monsters", _ => null });
    }
}
