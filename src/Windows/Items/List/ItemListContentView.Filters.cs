using static ItemDispCheck;

public partial class ItemListContentView
{
    public ItemDispChecks itemDispButtons { get; } = [];

    public ItemDispCheck AddFilteringButton(DetailFilteringElement filteringElement, Action<ItemDispCheck> action)
    {
        _filteringCategory[(int)filteringElement.category].Active = true;
        return itemDispButtons.Add(filteringElement, FilteringButtonTemplate, _filteringArea[(int)filteringElement.area], action);
    }
}
