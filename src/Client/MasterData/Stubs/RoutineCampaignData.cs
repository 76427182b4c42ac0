/// <summary>
/// Declares a table of campaign multipliers; Create loads nothing and returns false.
/// </summary>
public sealed class RoutineCampaignData : DataParseAllDicAbstract<int, RoutineCampaignElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class RoutineCampaignElement
{
    public int id;
    /// <summary>
    /// Like the other multipliers, this is 0 in a new record, not a neutral 1.
    /// </summary>
    public float expMagnification;
    public float jexpMagnification;
    public float moneyMagnification;
    public float dpMagnification;
}
