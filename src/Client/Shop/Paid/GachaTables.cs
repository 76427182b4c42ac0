public sealed class GameGachasData : ClosedTable;
public sealed class PaidShopGameGachaData : ClosedTable;
public sealed class BoxGameGachasData : ClosedTable;
public sealed class BoxGachaGroupData : ClosedTable;
