/// <summary>
/// Declares the mount table, whose Create loads nothing and returns false.
/// </summary>
public sealed class MountData : DataParseAllDicAbstract<int, MountElement>
{
    public override bool Create(byte[]? bytes) => false;

    /// <summary>
    /// Gives null for any ID, so callers must handle a missing mount.
    /// </summary>
    public MountElement? Find(int id) => null;
}

public sealed class MountElement
{
    public int id, previewId;
    public string modelPath = "";
    public float speedRate, effectScale = 1;
}
