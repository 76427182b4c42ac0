/// <summary>
/// Loads no icons: Create returns false and leaves the bytes unread.
/// </summary>
public sealed class BuffIconData : DataAbstract<BuffIconElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class BuffIconElement;
