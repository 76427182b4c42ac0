namespace ContentTool.Tables;

/// <summary>How monsters act towards players.</summary>
static class MonsterActions
{
    public static string? Check(string action, RowCells monster) => action is "1" or "2" or "3" or "4" ? null
        : $"There is no action {action}. 1 and 3 stay where they are, 2 minds its own business until it is struck, 4 hunts whom it notices.";
}
