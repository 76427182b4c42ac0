/// <summary>Row for a costume slot, with the costume in it.</summary>
public class EquipCategoryCell : Component
{
    public static readonly string path = "GELM/AvatarWarehouse/EquipCategoryCell";

    [Bound] Text _partTypeText = null!, _equipNameText = null!;
    [Bound] Image _checkImage = null!;

    public Text partNameText => _partTypeText;
    public Text equipNameText => _equipNameText;
    [field: Bound] public Text separatorText { get; } = null!;
    [field: Bound] public Button button { get; } = null!;

    /// <summary>
    /// Raised by OnClick. EquipCategoryListController adds a handler that makes the slot current
    /// and then marks the cells through Select, so a click alone does not change the check mark.
    /// </summary>
    public GameEvent OnClickEvent { get; } = new();

    public static EquipCategoryCell Create(string partName, string equipName, SceneObject parent, Action onClick)
    {
        // The texts are set right after this call, so the bound parts have to be in place when
        // CreateUI returns.
        var cell = UIUtil.CreateUI<EquipCategoryCell>(path, parent);
        cell._partTypeText.Value = partName;
        cell._equipNameText.Value = equipName;
        cell.OnClickEvent.Add(onClick);
        return cell;
    }

    public virtual void Select(bool isSelect) => _checkImage.Object.Active = isSelect;

    public virtual void OnClick() => OnClickEvent.Raise();

    /// <summary>
    /// Hooks the button to the virtual OnClick, so an override in a derived cell receives the
    /// clicks too.
    /// </summary>
    protected override void OnCreate() => button.OnClick.Add(OnClick);
}
