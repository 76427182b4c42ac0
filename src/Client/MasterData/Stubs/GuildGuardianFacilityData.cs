/// <summary>
/// Parses no facilities, as Create returns false for any bytes.
/// </summary>
public sealed class GuildGuardianFacilityData : DataParseAllDicAbstract<int, GuildGuardianFacilityElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class GuildGuardianFacilityElement;
