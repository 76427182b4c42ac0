/// <summary>Which coins may pay. Given ones go first where both may.</summary>
public enum CoinExpenseType
{
    None, Both, FreeOnly, PaidOnly, TicketOnly,
}
