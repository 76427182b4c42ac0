/// <summary>
/// Create leaves the bytes unread and returns false; elements are empty.
/// </summary>
public sealed class AvatarRecycle2Data : DataParseAllDicAbstract<int, AvatarRecycle2Element>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class AvatarRecycle2Element;
