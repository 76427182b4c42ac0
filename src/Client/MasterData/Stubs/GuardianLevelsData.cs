/// <summary>
/// Create ignores its bytes and returns false, so no levels load.
/// </summary>
public sealed class GuardianLevelsData : DataAbstract<GuardianLevelsElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class GuardianLevelsElement;
