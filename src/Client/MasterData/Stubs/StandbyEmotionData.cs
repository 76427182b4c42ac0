/// <summary>
/// Declares a list table with byte keys, not int; Create reads nothing and returns false.
/// </summary>
public sealed class StandbyEmotionData : DataParseAllListAbstract<byte, StandbyEmotionElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class StandbyEmotionElement;
