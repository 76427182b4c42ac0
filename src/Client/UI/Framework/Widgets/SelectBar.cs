/// <summary>Shows whether a row is selected, by changing the sprite of the row's image.</summary>
public sealed class SelectBar : Component
{
    [Bound] Sprite? _unSelectSprite;
    [Bound] Sprite? _selectSprite;
    [Bound] Image? _imageComponent;
    bool _selected;

    public bool selected
    {
        get => _selected;
        set
        {
            // A new bar starts as not selected, so deselecting it first changes nothing and leaves
            // the sprite as it is.
            if (_selected == value)
                return;
            _selected = value;
            // Has to run before the sprite changes, because it takes the current sprite as the one
            // for the unselected state.
            SetupComponents();
            if (_imageComponent.Exists())
                _imageComponent.Sprite = value ? _selectSprite : _unSelectSprite;
        }
    }

    public void SetupComponents()
    {
        if (_imageComponent.Exists() || Get<Image>() is not { } image)
            return;
        _imageComponent = image;
        // Sprites that are already bound take precedence over these defaults.
        _unSelectSprite ??= image.Sprite;
        _selectSprite ??= Sprites.Get("Common", "select");
    }

    public static void Select(SceneObject? target, bool selected)
    {
        // An object without an image gets no SelectBar, and a missing or destroyed target is
        // ignored.
        if (target.Exists() && target.Get<Image>() is not null)
            target.GetOrAddComponent<SelectBar>().selected = selected;
    }

    public static void Select(Component? target, bool selected) => Select(target.Exists() ? target.Object : null, selected);

    public static void Deselect(SceneObject? target) => Select(target, false);

    public static void Deselect(Component? target) => Select(target, false);
}
