/*
 * Fetches the categories or the offers for an ID from the global item exchange tables, where
 * Create fills an array that is empty until then.
 */
namespace ItemExchange;

public interface ICategoryListAcquisition
{
    string categoryTitle { get; }
    ItemExchangeCategoryElement[] categories { get; }
    void Create(int id);
}

public interface IProductListAcquisition
{
    ItemExchangeLineupElement[] products { get; }
    void Create(int id);
}

public sealed class ItemExchangeCategoryListAcquisition : ICategoryListAcquisition
{
    /// <summary>
    /// Comes from the first category found, so it is empty before Create and for an ID without
    /// categories.
    /// </summary>
    public string categoryTitle => categories.Length > 0 ? categories[0].ui_title_name : "";
    public ItemExchangeCategoryElement[] categories { get; private set; } = [];

    public void Create(int id) => categories = [.. GlobalResources.instance.itemExchangeCategoryData.FindAll(id)];
}

public sealed class ItemExchangeLineupListAcquisition : IProductListAcquisition
{
    public ItemExchangeLineupElement[] products { get; private set; } = [];

    public void Create(int id) => products = [.. GlobalResources.instance.itemExchangeLineupData.FindAll(id)];
}
