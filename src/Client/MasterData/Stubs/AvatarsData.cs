/// <summary>
/// Loads no avatars, since Create returns false for any bytes.
/// </summary>
public sealed class AvatarsData : DataParseRecordDicAbstract<int, AvatarsElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class AvatarsElement;
