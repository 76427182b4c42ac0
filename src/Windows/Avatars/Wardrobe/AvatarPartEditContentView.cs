using GELM.Preview;

/// <summary>
/// Page of the wardrobe on which players pick costumes and see them on their character. It shows either all costume slots or the costumes
/// for one slot.
/// </summary>
public sealed class AvatarPartEditContentView : FrameContentViewAbstract
{
    public const string path = "GELM/AvatarWarehouse/AvatarPartEditContentView";

    const float FadeSeconds = 0.25f;

    [Bound] SceneObject[] _categoryMenuObjects = null!, _equipListMenuObjects = null!;
    [Bound] Text _noContentText = null!;
    [Bound] Button _optionButton1 = null!, _optionButton2 = null!, _optionButton3 = null!, _optionButton4 = null!, _optionButton5 = null!;

    [field: Bound] public AvatarViewer viewer { get; } = null!;
    [field: Bound] public DropDown sortTypeDropDown { get; } = null!;
    [field: Bound] public InputField keywordInput { get; } = null!;
    [field: Bound] public Text keywordInputPlaceholder { get; } = null!;
    [field: Bound] public SmartScrollController equipListController { get; } = null!;
    public Text equipNoContentText => _noContentText;
    [field: Bound] public Text partTitleText { get; } = null!;
    [field: Bound] public EquipCategoryListController equipCategoryController { get; } = null!;
    [field: Bound] public Text destinationText { get; } = null!;

    /// <summary>Buttons in this order: discard all picks, choose the destination, take out, back to the slots, pick.</summary>
    public Button optionButton1 => _optionButton1;
    public Button optionButton2 => _optionButton2;
    public Button optionButton3 => _optionButton3;
    public Button optionButton4 => _optionButton4;
    public Button optionButton5 => _optionButton5;
    [field: Bound] public Text optionButton1Text { get; } = null!;
    [field: Bound] public Text optionButton2Text { get; } = null!;
    [field: Bound] public Text optionButton3Text { get; } = null!;
    [field: Bound] public Text optionButton4Text { get; } = null!;
    [field: Bound] public Text optionButton5Text { get; } = null!;

    /// <param name="categoryActive">Whether to show the costume slots instead of the costumes.</param>
    public void SwapMenuForCategoryAndEquip(bool categoryActive)
    {
        foreach (var part in categoryActive ? _equipListMenuObjects : _categoryMenuObjects)
            StartTask(UIUtil.Sleep(part, FadeSeconds));
        foreach (var part in categoryActive ? _categoryMenuObjects : _equipListMenuObjects)
            StartTask(UIUtil.Wakeup(part, FadeSeconds));
    }
}
