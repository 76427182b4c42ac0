/// <summary>Page with the saved skill bars and their names.</summary>
public sealed class ShortcutSaveContentView : FrameContentViewAbstract
{
    public static readonly string resourcePath = "GELM/ShortcutEdit/ShortcutPresetContentView";

    [Bound] ShortcutSaveBar _barTemplate = null!;
    [Bound] ScrollView _scrollRect = null!;

    public ShortcutSaveBar AddBar() => _barTemplate.AddCopy(_scrollRect.Content!.Object);
}

public sealed class ShortcutSaveBar : Component
{
    [field: Bound] public InputField nameInput { get; } = null!;
    [field: Bound] public Button saveButton { get; } = null!;
    [field: Bound] public Button loadButton { get; } = null!;
}
