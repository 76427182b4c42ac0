public sealed class GuideLineData : DataAbstract<GuideLineElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class GuideLineElement;
