/// <summary>
/// Uses byte as its first type argument; Create parses nothing.
/// </summary>
public sealed class ContentInviteData : DataParseAllDicAbstract<byte, ContentInviteElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class ContentInviteElement;
