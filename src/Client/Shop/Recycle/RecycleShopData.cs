public sealed class RecycleShopData : ClosedTable;
