/// <summary>A row with an item: its icon, its name and how many there are.</summary>
public partial class ItemCell : Component
{
    public const string path = "GELM/ItemList/ItemCell";

    [Bound] private Button _button = null!;
    [Bound] private ItemIcon _itemIcon = null!;
    [Bound] private Text _nameText = null!;
    [Bound] private Text _countText = null!;

    public void SetInfo(ItemCellDispData data, Action? buttonAction)
    {
        _itemIcon.SetItemInfo(data.bag);
        _nameText.Value = data.bag.fullName;
        _countText.Value = data.amount > 1 ? StringTable.GetStringTable(StringTable.TableData.ACShopMainUI6, data.amount) : "";
        _button.OnClick.Clear();
        _button.Enabled = buttonAction is not null;
        if (buttonAction is not null)
            _button.OnClick.Add(buttonAction);
    }
}
