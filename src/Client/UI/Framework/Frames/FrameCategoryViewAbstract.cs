/// <summary>The tab for one category of a window.</summary>
public abstract class FrameCategoryViewAbstract : Component
{
    [Bound] Image _notifyIcon = null!;
    [Bound] Color _titleColor = Color.White;
    [Bound] Color _selectedTitleColor = Color.White;

    public virtual long id { get; set; }
    public virtual Button button { get; set; } = null!;
    public virtual Image selectImage { get; set; } = null!;
    public virtual Text titleText { get; set; } = null!;
    public virtual Image iconImage { get; set; } = null!;

    public virtual Image notifyIcon
    {
        get => _notifyIcon;
        set => _notifyIcon = value;
    }

    public virtual bool enableSelect
    {
        get => selectImage.Object.Active;
        set
        {
            selectImage.Object.Active = value;
            titleText.Color = value ? _selectedTitleColor : _titleColor;
            if (value)
                Object.GetAbove<ScrollView>()?.ChosenRow = button;
        }
    }

    /// <summary>Shows a picture beside the tab's name. If there is no picture, the name fills the whole tab.</summary>
    public void SetIcon(Sprite? sprite)
    {
        iconImage.Sprite = sprite;
        iconImage.Object.Active = sprite is not null;
    }

    /// <summary>Shows one of the game's icons beside the tab's name.</summary>
    public void SetIcon(string icon) => SetIcon(Sprites.Get("icons", icon));

    protected override void OnCreate()
    {
        button = Get<Button>()!;
        selectImage = GelmUtil.FindReference<Image>(this, "#SelectImage", isAutoAdd: true)!;
        titleText = GelmUtil.FindReference<Text>(this, "#TitleText", isAutoAdd: true)!;
        iconImage = GelmUtil.FindReference<Image>(this, "#IconImage", isAutoAdd: true)!;
    }
}
