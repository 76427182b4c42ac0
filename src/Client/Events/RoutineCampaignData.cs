/// <summary>
/// Rows of campaign ratios, and a helper that multiplies a base value by a ratio and rounds down:
/// 15 at 1.5 gives 22.
/// </summary>
public sealed class RoutineCampaignData : ClosedTable<RoutineCampaignElement>;

public sealed class RoutineCampaignElement
{
    public int id;
    public float expMagnification;
    public float jexpMagnification;
    public float moneyMagnification;
    public float dpMagnification;

    /// <summary>A value while the campaign runs.</summary>
    public static long GetValue(long baseVal, double campaignRatio) => (long)Math.Floor(baseVal * campaignRatio);
}
