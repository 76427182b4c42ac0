using System.Globalization;

namespace ContentTool.Tables;

/// <summary>Points for which players can exchange an item.</summary>
static class RecyclePoints
{
    const int GoldPerPoint = 50;

    /// <summary>Items that can be sold to shops and to other players are worth points according to their price.</summary>
    public static string Of(RowCells item)
    {
        if (item["isSale"] != "1" || item["isTradeMaster"] != "true" || !int.TryParse(item["sellPrice"], CultureInfo.InvariantCulture, out var price) || price == 0)
            return "";
        return $"{price / GoldPerPoint}";
    }
}
