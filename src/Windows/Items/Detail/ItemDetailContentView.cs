/*
 * Holds the bound parts of the item detail page: item cell, description, sound button and three
 * preview viewers. It has no logic of its own; ItemDetailContentViewController fills it and
 * switches on at most one of the viewers.
 */
using GELM.Preview;

public sealed class ItemDetailContentView : FrameContentViewAbstract
{
    public static string templatePath => "GELM/ItemDetail/ItemDetailContentView";

    [field: Bound] public GroupState baseCanvasGorup { get; } = null!;
    [field: Bound] public SceneObject descriptionRootObj { get; } = null!;
    [field: Bound] public SceneObject itemCellRoot { get; } = null!;
    [field: Bound] public ScrollView scrollView { get; } = null!;
    [field: Bound] public FactText descriptionText { get; } = null!;
    [field: Bound] public Button soundButton { get; } = null!;
    [field: Bound] public SceneObject previewRootObj { get; } = null!;
    [field: Bound] public AvatarViewer avatarViewer { get; } = null!;
    [field: Bound] public PetViewer petViewer { get; } = null!;
    [field: Bound] public ModelViewer modelViewer { get; } = null!;
}
