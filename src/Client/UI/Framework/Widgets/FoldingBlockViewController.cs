/// <summary>A block that can be folded. While the toggle in its header is on, its children are hidden.</summary>
public class FoldingBlockViewController : Component
{
    FoldingBlockView? _contentView;
    Transform[] _childElements = [];

    public static FoldingBlockViewController Create()
    {
        var view = UIUtil.CreateUI<FoldingBlockView>("GELM/Common/FoldingBlockView");
        var controller = view.GetOrAddComponent<FoldingBlockViewController>();
        controller.contentView = view;
        return controller;
    }

    public virtual FoldingBlockView contentView
    {
        // Finds the view on the same object if none was assigned, so OnCreate works even if it
        // runs before Create sets the view. The view is remembered and looked up again only when
        // it no longer exists.
        get => _contentView.Exists() ? _contentView : _contentView = Get<FoldingBlockView>()
            ?? throw new InvalidOperationException($"'{Object.Name}' has no block to fold.");
        set => _contentView = value;
    }

    /// <summary>The children of the block. When they are set, all previous children are destroyed.</summary>
    public virtual Transform[] childElements
    {
        get => _childElements;
        set
        {
            _childElements = value;
            var root = contentView.childRoot.Object;
            foreach (var child in root.Children)
            {
                // Children that are also in the new array are kept, so a caller can pass the
                // current elements together with added ones.
                if (!value.Contains(child.Transform))
                    child.Destroy();
            }
            // With keepWorld off, an element keeps its local placement and so moves along with its
            // new parent.
            foreach (var element in value)
                element.Object.SetParent(root, keepWorld: false);
        }
    }

    protected override void OnCreate()
    {
        contentView.unfoldToggle.OnValueChanged.Add(OnChageFolding);
        // Applies the initial state of the toggle, because the handler otherwise runs only when
        // the value changes.
        OnChageFolding(contentView.unfoldToggle.IsOn);
    }

    protected virtual void OnChageFolding(bool isOn)
    {
        // One of the two images is active at a time: foldImage while the children are visible,
        // unfoldImage while they are hidden.
        contentView.foldImage.Object.Active = !isOn;
        contentView.unfoldImage.Object.Active = isOn;
        contentView.childRoot.Object.Active = !isOn;
    }
}
