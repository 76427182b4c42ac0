namespace ContentTool.Tables;

/// <summary>Numbers of the categories of achievements, by which players mark categories as favourites.</summary>
static class CategoryNumbers
{
    /// <summary>
    /// Rows contain only a category's name. Computes the number from the name, so that it is the same in all languages and files.
    /// </summary>
    public static string Of(RowCells achievement)
    {
        var category = achievement["categoryName"];
        if (category.Length == 0)
            return "";
        var number = 2166136261u;
        foreach (var letter in $"{achievement["achieveGroupNo"]}/{category}")
            number = (number ^ letter) * 16777619;
        return $"{(int)(number % int.MaxValue) + 1}";
    }
}
