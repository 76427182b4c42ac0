// Clicks in the windows of shops.
public abstract partial class FieldJourney
{
    /// <summary>Moves an item from the list on the left to the items to be sold, or back.</summary>
    protected void Move(ItemList list, string name, string command = "Add")
    {
        Click(list.dispAreaCellDic.Values.Single(cell => cell.Data!.name.Contains(name)));
        Settle();
        Choose<Button>(command);
    }

    protected void Buy(string name)
    {
        PutIntoBasket(name);
        Click(Window<ItemBuyContentView>().basketView.buyButton);
        AnswerYes();
    }

    protected void PutIntoBasket(string name)
    {
        var page = Window<ItemBuyContentView>();
        foreach (var category in page.categoryRecipeView.categoryIconScrollView.Object.GetAllBelow<Toggle>())
        {
            Click(category);
            Settle();
            if (page.categoryRecipeView.Object.GetAllBelow<ItemCell>(withInactive: false).Find(cell => cell.Data?.name.Contains(name) is true) is not { } goods)
                continue;
            Click(goods);
            break;
        }
        Choose<Button>("Add");
    }
}
