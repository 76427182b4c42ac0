/// <summary>The bars that the player has put aside, each with a name.</summary>
public sealed class ShortcutSaveContentView : FrameContentViewAbstract
{
    public static readonly string resourcePath = "GELM/ShortcutEdit/ShortcutPresetContentView";

    [Bound] ShortcutSaveBar _barTemplate = null!;
    [Bound] ScrollView _scrollRect = null!;

    public ShortcutSaveBar AddBar()
    {
        var bar = UIUtil.CreateUI<ShortcutSaveBar>(_barTemplate.Object, _scrollRect.Content!.Object);
        bar.Object.Active = true;
        return bar;
    }
}

public sealed class ShortcutSaveBar : Component
{
    [Bound] InputField _nameInput = null!;
    [Bound] Button _saveButton = null!, _loadButton = null!;

    public InputField nameInput => _nameInput;
    public Button saveButton => _saveButton;
    public Button loadButton => _loadButton;
}
