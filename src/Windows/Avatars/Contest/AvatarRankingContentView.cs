/// <summary>Page with the ranking of a contest, and input fields for searching it.</summary>
public sealed class AvatarRankingContentView : FrameContentViewAbstract
{
    [field: Bound] public SmartScrollController rows { get; } = null!;
    [field: Bound] public SceneObject periodArea { get; } = null!;
    [field: Bound] public Text periodLabel { get; } = null!;
    [field: Bound] public Text periodText { get; } = null!;
    [field: Bound] public SceneObject searchArea { get; } = null!;
    [field: Bound] public DropDown sortDropdown { get; } = null!;
    [field: Bound] public DropDown genderDropdown { get; } = null!;
    [field: Bound] public InputField searchKeywordInput { get; } = null!;
    [field: Bound] public Text searchKeywordPlaceholderText { get; } = null!;
    [field: Bound] public Button searchButton { get; } = null!;
    [field: Bound] public Text searchButtonLabel { get; } = null!;
    [field: Bound] public Button restButton { get; } = null!;
    [field: Bound] public Text restButtonLabel { get; } = null!;

    /// <summary>Text that is shown if the list is empty.</summary>
    [field: Bound] public Text noneText { get; } = null!;
}
