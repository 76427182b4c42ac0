using System.Collections;
using Bag = InventoryListResponsePacket.Bag;
using static ItemDescription;
using static StringTable.TableData;

/// <summary>What there is to know and to do about the item that the player has chosen in a list.</summary>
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

    /// <summary>Whose buttons they are.</summary>
    long buttonsOf;

    /// <summary>Since the last gap; they stand in pairs.</summary>
    int buttonsInBlock;

    /// <summary>Which of the buttons keys or pad had chosen before they were made anew, or -1.</summary>
    int chosenButton = -1;

    [field: Bound] public EmojiText DescriptionText { get; } = null!;
    [field: Bound] public SceneObject ButtonArea { get; } = null!;

    /// <summary>Tells at once what is known here, and all the rest when the server has answered.</summary>
    /// <param name="item">The item.</param>
    /// <param name="list">The list in which it is.</param>
    /// <param name="fetch">Asks the server. It tells nothing of what nobody owns.</param>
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

    /// <summary>Tells of it what the window knows already.</summary>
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
        // A price stands beside the button that pays it.
        data.overrideAmountText = null;
        _chosenCell.SetInfo(data, item, list.infoType);
        _descScrollBar.Value = 1;
        descriptionTask?.Stop();
    }

    /// <summary>Leaves nothing of an item, and asks the player to choose one if there is any.</summary>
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
        // A list that is read anew is empty for a moment. Until it is filled again the chosen button is remembered.
        if (EventSystem.Current?.Selected is var selected && (selected is not null || buttons.Count > 0))
            chosenButton = buttons.FindIndex(button => button.Exists() && button.Object == selected);
        buttons.Clear();
        buttonsInBlock = 0;
        foreach (var child in ButtonArea.Children.ToArray())
            child.Destroy();
    }

    /// <summary>Adds something to do with an item. Where it cannot be done now, the button is grey; what the player most likely came for stands out.
    /// Keys and pad go from the row of the item to that one, or else to the first that can be done, and from the left edge back.</summary>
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
            // That one is used up. What its button did is not wanted of the next one.
            chosenButton = -1;
            row?.Select();
        }
        buttonsOf = item.itemUniqueNo;
        if (buttons.Count == chosenButton)
            button.Select();
        buttons.Add(button);
        return button;
    }

    /// <summary>A gap between buttons.</summary>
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
