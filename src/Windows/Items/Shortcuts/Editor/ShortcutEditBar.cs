/*
 * Shows one entry in a list row and sorts drags by direction. SetData fills the icon, title,
 * amount and mark from the entry. OnBeginDrag decides who receives the gesture, either the
 * enclosing scroll view or the listeners of the drag events, and OnDrag and OnEndDrag follow that
 * decision.
 */
using static InventoryListResponsePacket;
using static ShortcutEditControl;
using static StringTable;
using static StringTable.TableData;

/// <summary>
/// Row for an item, skill or gesture that can be put on the skill bar. Dragging the row sideways moves its content to the bar; dragging it
/// up or down scrolls the list.
/// </summary>
public sealed class ShortcutEditBar : ButtonControlBase<ShortcutEditBar>, IBeginDrag, IDrag, IEndDrag
{
    public sealed class DragEvent : GameEvent<ShortcutEditBar, PointerEvent>;

    [Bound] SceneObject _iconRoot = null!;
    [Bound] Text _titleLabel = null!, _amountLabel = null!;
    [Bound] SceneObject _registeredMark = null!;
    ItemIcon? _itemIcon;
    /// <summary>
    /// Set at the start of a drag and kept until its end, so that one receiver gets the whole
    /// sequence even if the pointer changes direction.
    /// </summary>
    bool routeToParent;

    public DragEvent _onBeginDrag { get; } = new();
    public DragEvent _onDrag { get; } = new();
    public DragEvent _onEndDrag { get; } = new();

    public BarData? data { get; private set; }

    ItemIcon Icon => _itemIcon ??= ItemIcon.Create(_iconRoot);
    ScrollView? List => Object.Parent?.GetAbove<ScrollView>();

    public void SetData(BarData? data)
    {
        // Null means that there is no entry at all: the icon is hidden and a fixed text shown. An
        // entry with null metadata is the one that clears a slot, and keeps its icon visible.
        this.data = data;
        Icon.Object.Active = data is not null;
        _titleLabel.Value = data is null ? GetStringTable(ItemBagMenuUI12) : TitleOf(data);
        _amountLabel.Value = data?.metadata is Bag { itemCount: var count } ? $"{count}" : "";
        // The type is checked too, because saving also recomputes the flag of empty entries, which
        // must not carry the mark.
        _registeredMark.Active = data is { type: not ShortCutDataType.NONE, registered: true };
        if (data is not null)
            ShowOn(Icon, data.metadata);
    }

    public static void ShowOn(ItemIcon icon, object? content)
    {
        switch (content)
        {
            case Bag bag: icon.SetItemInfo(bag); break;
            case ItemElement item: icon.SetItemInfo(item); break;
            case SkillItemElement skill: icon.SetSkillIcon(skill); break;
            case EmotionElement emotion: icon.SetEmotionIcon(emotion); break;
            default: icon.SetNonItemIcon(); break;
        }
    }

    public void OnBeginDrag(PointerEvent e)
    {
        // Moving 10 sideways and 4 up compares 10 < 4, so the bar gets the drag; 4 sideways and 10
        // up scrolls. A tie goes to the bar.
        routeToParent = Math.Abs(e.Position.X - e.PressPosition.X) < Math.Abs(e.Position.Y - e.PressPosition.Y);
        if (routeToParent)
            List?.OnBeginDrag(e);
        else
            _onBeginDrag.Raise(this, e);
    }

    public void OnDrag(PointerEvent e)
    {
        if (routeToParent)
            List?.OnDrag(e);
        else
            _onDrag.Raise(this, e);
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (routeToParent)
            List?.OnEndDrag(e);
        else
            _onEndDrag.Raise(this, e);
    }

    /// <summary>
    /// The order of the cases matters: an item without its element, or a skill that is not SPECIAL,
    /// falls through to itemName, which is empty for such an item.
    /// </summary>
    static string TitleOf(BarData data) => data.metadata switch
    {
        Bag { itemElement: { } item } => item.jpName + Restores(item),
        SkillItemElement skill when data.type == ShortCutDataType.SPECIAL => skill.japanese_name,
        null => GetStringTable(ShortcutRegistUI4),
        _ => data.itemName,
    };

    static string Restores(ItemElement item) =>
        item.restoredNames is { Length: > 0 } restored ? $"\n<size=20>{GetStringTable(ItemBagMenuUI46)}: {restored}</size>" : "";
}
