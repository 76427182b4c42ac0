using System.Collections;
using Bag = InventoryListResponsePacket.Bag;
using static ItemDescription;
using static StringTable.TableData;

/// <summary>Description of the item that the player has chosen in a list, with its buttons.</summary>
public sealed partial class ChosenItemView : Component
{
    [Bound] ItemCell _chosenCell = null!;
    [Bound] SceneObject _chosenLine = null!;
    [Bound] ScrollBar _descScrollBar = null!;
    [Bound] Button _buttonTemplate = null!;
    [Bound] Button? _mainButtonTemplate;
    [Bound] SceneObject? _blankCommandTemplate;

    readonly List<Button> buttons = [];
    ItemDescInfo itemDescInfo = new();
    float attDeltaTime;
    Action<string>? showTime;
    TaskHandle? descriptionTask;

    /// <summary>Unique ID of the item to which the buttons belong.</summary>
    long buttonsOf;

    /// <summary>Number of buttons since the last gap. The buttons are arranged in two columns.</summary>
    int buttonsInBlock;

    /// <summary>Index of the button that keys or gamepad had selected before the buttons were created again, or -1.</summary>
    int chosenButton = -1;

    [field: Bound] public EmojiText DescriptionText { get; } = null!;
    [field: Bound] public SceneObject ButtonArea { get; } = null!;

    /// <summary>Shows the description from local data at once, and completes it when the server has answered.</summary>
    /// <param name="item">The item.</param>
    /// <param name="list">List that contains the item.</param>
    /// <param name="fetch">Fetches the rest of the description. It is not called for items that nobody owns.</param>
    public void Show(Bag item, ItemList list, Func<Action<ItemDescInfo>, Bag, IEnumerator> fetch)
    {
        ShowCell(item, list);
        var known = GetLocalDescription(item);
        if (item is { isDummy: true, itemElement: { } element })
            Tell(known with { desc = element.isVoice || element.isEmotion ? element.jpDescription : CreateDescription(element) });
        else
        {
            Tell(known);
            descriptionTask = StartTask(fetch(Tell, item));
        }
    }

    /// <summary>Shows the item with a description that the window provides.</summary>
    public void Show(Bag item, ItemList list, string description)
    {
        ShowCell(item, list);
        Tell(new() { desc = description });
    }

    void ShowCell(Bag item, ItemList list)
    {
        _chosenCell.Object.Active = true;
        _chosenLine.Active = true;
        var data = new ItemCellDispData(item, list.equipChecker, list.styleBonusRate, isCloneItem: false) { displayStack = list.isDisplayStack };
        list.onLoadCell?.Invoke(data, item);
        // Leaves out the price here, because it is shown beside the button for buying.
        data.overrideAmountText = null;
        _chosenCell.SetInfo(data, item, list.infoType);
        _descScrollBar.Value = 1;
        descriptionTask?.Stop();
    }

    /// <summary>Shows no item. If there are any to choose from, a text asks the player to choose one.</summary>
    public void Clear(bool hasChoice = true)
    {
        descriptionTask?.Stop();
        _chosenCell.Object.Active = false;
        _chosenLine.Active = false;
        Tell(new() { desc = hasChoice ? StringTable.GetStringTable(ItemSelectUI2) : "" });
        SetPermitPreview(false);
        ResetButtonList();
    }

    public void ResetButtonList()
    {
        var selected = EventSystem.Current?.Selected;
        // If a dialog has just closed, the window does not have its selection back yet.
        if (selected is null && buttons.Count > 0 && CanvasManager.instance.isButtonMode && Object.GetAbove<UIPanel>() is { } window)
            selected = CanvasManager.instance.FindCursorHistroy(window);
        // Remembers the selected button while a list is loaded again, because no button exists for a moment.
        if (selected is not null || buttons.Count > 0)
            chosenButton = buttons.FindIndex(button => button.Exists() && button.Object == selected);
        buttons.Clear();
        buttonsInBlock = 0;
        foreach (var child in ButtonArea.Children.ToArray())
            child.Destroy();
    }

    /// <summary>
    /// Adds a button for an item. It is grey if it cannot be used now, and stands out if it is the main one. Keys and gamepad go from the
    /// item's row to the main button, or else to the first usable one, and from the left column back to the row.
    /// </summary>
    public Button AddButton(string name, Bag item, Action<Bag> action, bool isActive, bool isMain, Selectable? row = null)
    {
        var button = (isMain ? _mainButtonTemplate ?? _buttonTemplate : _buttonTemplate).AddCopy(ButtonArea);
        button.Interactable = isActive;
        button.Object.GetBelow<Text>()!.Value = isActive ? name : UIUtil.StripSymbols(name);
        button.OnClick.Add(() => action(item));
        if (isActive && (isMain || !buttons.Exists(other => other.Interactable)))
            row?.Navigation.Right = button;
        if (buttonsInBlock++ % 2 == 0)
            button.Navigation.Left = row;
        if (buttons.Count == 0 && chosenButton >= 0 && item.itemUniqueNo != buttonsOf)
        {
            // Forgets the selected button, because its item is gone. Otherwise the same button would be selected for the next item, which
            // the player may not want to use.
            chosenButton = -1;
            row?.Select();
            CanvasManager.instance.AddCursorHistroy(Object.GetAbove<UIPanel>(), row?.Object);
        }
        buttonsOf = item.itemUniqueNo;
        if (buttons.Count == chosenButton)
            button.Select();
        buttons.Add(button);
        return button;
    }

    /// <summary>Adds a gap between buttons.</summary>
    public SceneObject? AddCommandBlank()
    {
        buttonsInBlock = 0;
        return _blankCommandTemplate?.AddCopy(ButtonArea);
    }

    protected override void OnCreate() => _avaterInfomation.OnClick.Add(() => previewEnable = !previewEnable);

    protected override void OnUpdate() => ItemTimeUpdate(ref itemDescInfo, ref attDeltaTime, showTime ??= text => DescriptionText.Value = text);

    void Tell(ItemDescInfo info)
    {
        itemDescInfo = info;
        attDeltaTime = 0;
        DescriptionText.Value = info.desc;
    }
}
