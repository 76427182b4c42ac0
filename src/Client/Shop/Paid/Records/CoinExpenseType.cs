/// <summary>Kinds of coins that can pay for a product. If both can, free coins are used first.</summary>
public enum CoinExpenseType
{
    None, Both, FreeOnly, PaidOnly, TicketOnly,
}
