/*
 * Gives read-only access to the bound parts of the item detail page: the item cell, the scrolled
 * description and the three preview viewers. It holds no logic of its own; callers fill and switch
 * the parts through the properties.
 */
using GELM.Preview;

public sealed class ItemDetailContentView : FrameContentViewAbstract
{
    /// <summary>
    /// The null! only quiets the compiler, so the matching property is usable only once binding has
    /// filled the field.
    /// </summary>
    [Bound] private GroupState _baseCanvasGorup = null!;
    [Bound] private SceneObject _descriptionRootObj = null!;
    [Bound] private SceneObject _itemCellRoot = null!;
    [Bound] private ScrollView _scrollView = null!;
    [Bound] private FactText _descriptionText = null!;
    [Bound] private SceneObject _previewRootObj = null!;
    [Bound] private AvatarViewer _avatarViewer = null!;
    [Bound] private PetViewer _petViewer = null!;
    [Bound] private ModelViewer _modelViewer = null!;

    public static string templatePath => "GELM/ItemDetail/ItemDetailContentView";

    public GroupState baseCanvasGorup => _baseCanvasGorup;
    public SceneObject descriptionRootObj => _descriptionRootObj;
    public SceneObject itemCellRoot => _itemCellRoot;
    public ScrollView scrollView => _scrollView;
    public FactText descriptionText => _descriptionText;
    public SceneObject previewRootObj => _previewRootObj;
    public AvatarViewer avatarViewer => _avatarViewer;
    public PetViewer petViewer => _petViewer;
    public ModelViewer modelViewer => _modelViewer;
}
