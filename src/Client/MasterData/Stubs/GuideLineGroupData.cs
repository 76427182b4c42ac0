/// <summary>
/// Loads no groups; Create returns false even for non-empty bytes.
/// </summary>
public sealed class GuideLineGroupData : DataAbstract<GuideLineGroupElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class GuideLineGroupElement;
