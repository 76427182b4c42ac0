/// <summary>
/// Declares a table that adds nothing of its own to ClosedTable.
/// </summary>
public sealed class PvPvEBattleRoyalEventData : ClosedTable;
