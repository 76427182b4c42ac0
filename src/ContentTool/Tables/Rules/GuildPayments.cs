namespace ContentTool.Tables;

/// <summary>Items that members can give to their guild for guild points.</summary>
static class GuildPayments
{
    public static string? Check(string points, RowCells item) => points == "0" || item["isSale"] == "1" ? null
        : "Guilds take only what can be sold: isSale has to be 1. A sellPrice of 0 keeps it out of the shops.";
}
