using Bag = InventoryListResponsePacket.Bag;

// What windows add to the page.
public partial class ItemListContentView
{
    public void ResetContentList() => DestroyChildren(_contentArea);

    public void ResetButtonList() => DestroyChildren(_buttonArea);

    /// <summary>Shows an item that is not in the list.</summary>
    public ItemCell AddBar(ItemCellDispData data, Action<ItemCell>? buttonAction = null)
    {
        var cell = _contentBarTemplate.Object.Clone(_contentArea).Get<ItemCell>()!;
        cell.Object.Active = true;
        cell.SetInfo(data, buttonAction);
        return cell;
    }

    /// <summary>Adds something to do with an item. Where it cannot be done now, the button is grey; what the player most likely came for stands out.</summary>
    public Button AddButton(string name, Bag item, Action<Bag> action, bool isActive, bool isMain)
    {
        var button = (isMain ? _mainButtonTemplate : _buttonTemplate).Object.Clone(_buttonArea).Get<Button>()!;
        button.Object.Active = true;
        button.Interactable = isActive;
        button.Object.GetBelow<Text>()!.Value = isActive ? name : UIUtil.StripSymbols(name);
        button.OnClick.Add(() => action(item));
        return button;
    }

    /// <summary>A gap between buttons.</summary>
    public SceneObject? AddCommandBlank()
    {
        var blank = _blankCommandTemplate?.Clone(_buttonArea);
        blank?.Active = true;
        return blank;
    }

    static void DestroyChildren(SceneObject area)
    {
        foreach (var child in area.Children.ToArray())
            child.Destroy();
    }
}
