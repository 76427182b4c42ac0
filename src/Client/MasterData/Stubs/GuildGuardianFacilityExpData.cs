/// <summary>
/// Create leaves the bytes unread, so no experience values are loaded.
/// </summary>
public sealed class GuildGuardianFacilityExpData : DataAbstract<GuildGuardianFacilityExpElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class GuildGuardianFacilityExpElement;
