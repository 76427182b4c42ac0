/// <summary>Types of coins with which a product can be paid. If both types are accepted, free coins are used first.</summary>
public enum CoinExpenseType
{
    None, Both, FreeOnly, PaidOnly, TicketOnly,
}
