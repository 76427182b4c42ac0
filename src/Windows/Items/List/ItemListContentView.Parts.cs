// What windows add to the page.
public partial class ItemListContentView
{
    public void ResetContentList()
    {
        foreach (var child in ContentArea.Children.ToArray())
            child.Destroy();
    }

    /// <summary>Shows an item that is not in the list.</summary>
    public ItemCell AddBar(ItemCellDispData data, Action<ItemCell>? buttonAction = null)
    {
        var cell = ContentBarTemplate.AddCopy(ContentArea);
        cell.SetInfo(data, buttonAction);
        return cell;
    }
}
