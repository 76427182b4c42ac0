public sealed class PickupEventData : ClosedTable;
public sealed class PvPvEBattleRoyalEventData : ClosedTable;
