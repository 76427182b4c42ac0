/// <summary>
/// Create returns false whatever it is given, so no quotas load.
/// </summary>
public sealed class AchieveQuotaData : DataAbstract<AchieveQuotaElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class AchieveQuotaElement;
