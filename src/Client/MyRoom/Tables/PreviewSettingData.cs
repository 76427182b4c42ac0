/// <summary>Table of the camera settings for previews of models in windows.</summary>
public sealed class PreviewSettingData : DataParseAllDicAbstract<int, PreviewSettingElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, setting => setting.id);

    public PreviewSettingElement? Find(int id) => FindInternal(id);
}

public sealed class PreviewSettingElement : ITableRecord
{
    public int id;
    public bool is_orthographic;

    /// <summary>Half the height of the visible area for orthographic cameras, the field of view for all others.</summary>
    public float view_size;

    public Vector3 camera_position, camera_rotation;
    public float DollyInLimit, DollyOutLimit;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.Bool(ref is_orthographic);
        c.F32(ref view_size);
        c.Vector(ref camera_position);
        c.Vector(ref camera_rotation);
        c.F32(ref DollyInLimit);
        c.F32(ref DollyOutLimit);
    }
}
