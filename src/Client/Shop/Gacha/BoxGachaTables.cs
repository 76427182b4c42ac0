public sealed class BoxGameGachasData : ClosedTable;
public sealed class BoxGachaGroupData : ClosedTable;
