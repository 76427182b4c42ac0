/// <summary>
/// Create returns false without parsing, so no league settings are loaded.
/// </summary>
public sealed class LeagueSettingData : DataParseAllDicAbstract<int, LeagueSettingElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class LeagueSettingElement;
