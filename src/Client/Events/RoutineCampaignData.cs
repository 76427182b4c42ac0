public sealed class RoutineCampaignData : ClosedTable<RoutineCampaignElement>;

public sealed class RoutineCampaignElement
{
    public int id;
    public float expMagnification;
    public float jexpMagnification;
    public float moneyMagnification;
    public float dpMagnification;
}
