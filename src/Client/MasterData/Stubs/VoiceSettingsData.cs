/// <summary>
/// Declares a list table with string keys; Create reads nothing and returns false.
/// </summary>
public sealed class VoiceSettingsData : DataParseAllListAbstract<string, VoiceSettingsElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class VoiceSettingsElement;
