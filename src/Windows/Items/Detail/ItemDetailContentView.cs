using GELM.Preview;

public sealed class ItemDetailContentView : FrameContentViewAbstract
{
    [Bound] GroupState _baseCanvasGorup = null!;
    [Bound] SceneObject _descriptionRootObj = null!;
    [Bound] SceneObject _itemCellRoot = null!;
    [Bound] ScrollView _scrollView = null!;
    [Bound] FactText _descriptionText = null!;
    [Bound] SceneObject _previewRootObj = null!;
    [Bound] AvatarViewer _avatarViewer = null!;
    [Bound] PetViewer _petViewer = null!;
    [Bound] ModelViewer _modelViewer = null!;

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
