/// <summary>
/// Create returns false without parsing missions; the element type is empty.
/// </summary>
public sealed class DefenseMissionData : DataParseAllListAbstract<int, DefenseMissionElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class DefenseMissionElement;
