/// <summary>Table of the mounts.</summary>
public sealed class MountData : DataParseAllDicAbstract<int, MountElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, mount => mount.id);

    public MountElement? Find(int mountId) => FindInternal(mountId);
}

public sealed class MountElement : ITableRecord
{
    const int PreviewRevision = 3;

    public int id, previewId;
    public string modelPath = "";
    public float effectScale = 1;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.SkipStr8();
        c.Skip(sizeof(int));
        c.Str8(ref modelPath, "models");
        c.Skip(3 * sizeof(int));
        c.F32(ref effectScale);
        if (c.revision >= PreviewRevision)
            c.I32(ref previewId, "PreviewSettings");
    }
}
