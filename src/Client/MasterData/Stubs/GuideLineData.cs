public sealed class GuideLineData : DataAbstract<GuideLineElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class GuideLineElement
{
    /// <summary>What is to be done next.</summary>
    public string missionDescText = "";
}
