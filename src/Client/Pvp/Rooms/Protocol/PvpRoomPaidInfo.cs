/// <summary>Costs that a character has already paid to enter a room.</summary>
public struct PvpRoomPaidInfo
{
    public int character_no;
    public bool paid_cost_dp, paid_cost_gp, paid_cost_item;
}
