using static StringTable.TableData;

/// <summary>Fills the details of the chosen item. At first they are switched on, with no item chosen.</summary>
public sealed class ItemBuyDetailViewController : Component
{
    const int MostAtOnce = 999;

    ItemBuyDetailView view = null!;

    public Action<Goods, int>? onMoveButton { get; set; }
    public Action<bool>? changeDetailDisplayToggle { get; set; }

    /// <summary>Data for prices, and for comparisons with the player's gear.</summary>
    public BasketData data { get; set; } = null!;

    /// <summary>Whether a click on an item shows its details. Otherwise it moves the item at once.</summary>
    public bool isDetailOn => view.detailDisplayToggle.IsOn;

    /// <summary>Whether the preview of the item is shown in place of its description.</summary>
    public bool previewEnable
    {
        get => view.avatarPreviewObj.Active;
        set
        {
            view.avatarPreviewObj.Active = value;
            view.descriptionScrollView.Object.Active = !value;
            view.descSwitchButton.Object.GetBelow<Text>()!.Value = StringTable.GetStringTable(value ? GuildRoomUI35 : GuildRoomUI36);
        }
    }

    /// <param name="goods">Item to show.</param>
    /// <param name="maxCount">Number of pieces in the basket, which can be put back; null to add pieces to the basket.</param>
    public void SetData(Goods goods, int? maxCount = null)
    {
        var itemElement = goods.itemElement;
        view.chosenCell.Object.Active = true;
        view.chosenCell.SetInfo(data.CellOf(goods));
        view.descriptionText.Value = ItemDescription.CreateDescription(itemElement);
        view.descriptionScrollView.VerticalNormalizedPosition = 1;
        view.valueView.Show(data.ValuesOf(itemElement));
        SetPreview(itemElement);
        view.countInput.Object.Active = true;
        view.moveButton.Object.Active = true;
        view.countInput.minCount = 1;
        view.countInput.maxCount = maxCount ?? MostAtOnce;
        view.countInput.nowCount = maxCount ?? 1;
        view.registButtonText.Value = maxCount is null ? StringTable.GetStringTable(QuestDetailUI10) : StringTable.PutBack;
        view.moveButton.OnClick.Clear();
        view.moveButton.OnClick.Add(() => onMoveButton?.Invoke(goods, view.countInput.nowCount));
    }

    public void ClearDisplay()
    {
        view.viewObj.Active = true;
        view.valueView.Show([]);
        view.descriptionText.Value = StringTable.GetStringTable(ItemSelectUI2);
        view.chosenCell.Object.Active = false;
        view.descSwitchButton.Object.Active = false;
        view.countInput.Object.Active = false;
        view.moveButton.Object.Active = false;
        previewEnable = false;
    }

    public void SwitchDisplay(bool isDisplay)
    {
        if (isDisplay)
            ClearDisplay();
        else
        {
            view.viewObj.Active = false;
            view.countInput.Object.Active = false;
            view.moveButton.Object.Active = false;
        }
    }

    public void SetPreview(ItemElement itemElement)
    {
        var viewer = view.avatarViewer;
        var isPossible = itemElement.isPrev;
        view.descSwitchButton.Object.Active = isPossible;
        viewer.enablePreview = isPossible;
        previewEnable = isPossible && itemElement.isDefaultPreview;
        if (isPossible)
            viewer.ShowItem(itemElement);
    }

    protected override void OnCreate()
    {
        view = Get<ItemBuyDetailView>()!;
        view.detailDisplayToggleText.Value = StringTable.GetStringTable(ShopSellCountInputUI13);
        view.descSwitchButton.OnClick.Add(() => previewEnable = !previewEnable);
        view.detailDisplayToggle.SetSilently(true);
        view.detailDisplayToggle.OnValueChanged.Add(isOn =>
        {
            SwitchDisplay(isOn);
            changeDetailDisplayToggle?.Invoke(isOn);
        });
        SwitchDisplay(true);
    }
}
