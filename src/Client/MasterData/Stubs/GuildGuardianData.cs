/// <summary>
/// Create returns false without reading, and its elements have no fields.
/// </summary>
public sealed class GuildGuardianData : DataAbstract<GuildGuardianElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class GuildGuardianElement;
