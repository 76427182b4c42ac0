public sealed class SiegeTimeTableData : ClosedTable;
public sealed class SiegeObjectData : ClosedTable;
