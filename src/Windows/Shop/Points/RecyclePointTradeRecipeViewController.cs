/*
 * Shows the offers that pass both dropdown filters. OnCreate fills the dropdowns, and SetData as
 * well as each change of a filter leads to UpdateDisplay, which filters the current offers,
 * scrolls to the top and invokes onChangeDropdown. Refresh rebuilds the list this way only if the
 * offers themselves have changed.
 */
using static ItemElement;
using static RecyclePointTradeData;
using static StringTable;
using static StringTable.TableData;

/// <summary>Lists the offers for recycling points.</summary>
public sealed class RecyclePointTradeRecipeViewController : ItemBuyListViewController<Goods>
{
    RecyclePointTradeRecipeView view = null!;
    /// <summary>
    /// The unfiltered offers at the last UpdateDisplay, kept so that Refresh can tell whether the
    /// data has since received a different list.
    /// </summary>
    List<RecipeInfo> offers = [];

    public enum FilterKind { All, Sale, LimitedTime }

    /// <summary>Called when another filter is chosen.</summary>
    public Action? onChangeDropdown { get; set; }

    protected override SmartScrollController list => view.recipeScrollController;

    public override void SetData(BasketData data)
    {
        base.SetData(data);
        UpdateDisplay();
    }

    // Removes offers that have ended.
    public override void Refresh()
    {
        // Compares entry by entry in order, so a reloaded list with equal entries counts as
        // unchanged. That avoids UpdateDisplay, which would throw the player back to the top of
        // the list.
        if (offers.SequenceEqual(((RecyclePointTradeData)data).recipeInfoList))
            base.Refresh();
        else
            UpdateDisplay();
    }

    protected override ItemCellDispData CellDataOf(Goods item) => data.CellOf(item);

    protected override void OnShowCell(SceneObject cell, Goods item) => cell.Get<RecyclePointTradeCell>()!.SetInfo(((RecipeInfo)item).recycleShopElement, data);

    protected override void OnCreate()
    {
        // Must come before anything that uses the list property, which reads view.
        view = Get<RecyclePointTradeRecipeView>()!;
        view.noneText.Value = GetStringTable(ItemSelectUI3);
        Offer(view.itemKindFilterDropdown, (NewItemKind.ASTERISK, ItemBagMenuUI5), (NewItemKind.USE, ItemBagMenuUI6), (NewItemKind.WEAPON, ItemBagMenuUI7),
            (NewItemKind.ARMOR, ItemBagMenuUI8), (NewItemKind.AVATAR_WEAPON, ItemBagMenuUI9), (NewItemKind.AVATAR_ARMOR, ItemBagMenuUI10), (NewItemKind.COLLECTION, ItemBagMenuUI11));
        Offer(view.filterDropdown, (FilterKind.All, FilterName_All), (FilterKind.Sale, RecyclePointUI34), (FilterKind.LimitedTime, RecyclePointUI35));
        base.OnCreate();
    }

    void Offer<T>(DropdownWrapper menu, params (T key, TableData text)[] choices) where T : IComparable
    {
        menu.AddOptions(Array.ConvertAll(choices, choice => KeyValuePair.Create(choice.key, GetStringTable(choice.text))));
        menu.onValueChanged = _ => UpdateDisplay();
    }

    void UpdateDisplay()
    {
        var kind = view.itemKindFilterDropdown.GetKey();
        var filter = view.filterDropdown.GetKey();
        offers = ((RecyclePointTradeData)data).recipeInfoList;
        // An offer must pass both filters: WEAPON with Sale leaves weapons on sale, while ASTERISK
        // with All leaves every offer.
        var shown = offers.FindAll(recipe => (kind is NewItemKind.ASTERISK || recipe.itemElement.itemKind.Equals(kind))
            && filter switch
            {
                FilterKind.Sale => recipe.recycleShopElement.isSale,
                FilterKind.LimitedTime => recipe.recycleShopElement.isLimitedTime,
                _ => true,
            });
        ShowItems(shown);
        list.SetPosition(0);
        view.noneText.Object.Active = shown.Count == 0;
        // Also runs after SetData and after a Refresh with changed offers, not just after a choice
        // in a dropdown. It comes last because the handler may select the first cell, which has to
        // belong to the new list.
        onChangeDropdown?.Invoke();
    }
}
