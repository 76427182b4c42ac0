/// <summary>Which costs of the entry somebody has paid.</summary>
public struct PvpRoomPaidInfo
{
    public int character_no;
    public bool paid_cost_dp, paid_cost_gp, paid_cost_item;
}
