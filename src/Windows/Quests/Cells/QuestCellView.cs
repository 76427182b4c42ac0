namespace GELM.Quest;

/// <summary>Row of the quest window, for a group, a category, a quest or a room.</summary>
public sealed class QuestCellView : Component
{
    [Bound] Color _titleColor, _closedTitleColor, _selectedTitleColor;
    bool _isOpen = true;

    [field: Bound] public SceneObject selectImageArea { get; } = null!;
    [field: Bound] public Button? favoriteButton { get; }
    [field: Bound] public Image? favoriteSelectGraphic { get; }
    [field: Bound] public Text titleText { get; } = null!;
    [field: Bound] public Text? restTimeText { get; }
    [field: Bound] public Image? newIcon { get; }
    [field: Bound] public Image? clearIcon { get; }
    [field: Bound] public Image? gainWaiNormalIcon { get; }
    [field: Bound] public Image? gainWaiPaidIcon { get; }
    [field: Bound] public Image? forceClearIcon { get; }
    [field: Bound] public Button cellButton { get; } = null!;

    /// <summary>Whether the player can do the quest now. Rows of other quests are paler.</summary>
    public bool isOpen
    {
        set
        {
            _isOpen = value;
            ShowColor();
        }
    }

    public bool isSelected
    {
        set
        {
            selectImageArea.Active = value;
            ShowColor();
        }
    }

    void ShowColor() => titleText.Color = !_isOpen ? _closedTitleColor : selectImageArea.Active ? _selectedTitleColor : _titleColor;
}
