/// <summary>
/// Declares a list table with string keys; Create ignores its input and returns false.
/// </summary>
public sealed class VoiceData : DataParseAllListAbstract<string, VoiceElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class VoiceElement;
