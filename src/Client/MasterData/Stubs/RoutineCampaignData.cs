public sealed class RoutineCampaignData : DataParseAllDicAbstract<int, RoutineCampaignElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class RoutineCampaignElement
{
    public float expMagnification;
    public float jexpMagnification;
    public float moneyMagnification;
    public float dpMagnification;
}
