public class FoldingBlockView : Component
{
    [Bound] private Toggle _unfoldToggle = null!;
    [Bound] private LayoutRect _foldingHeaderRoot = null!;
    [Bound] private Image _unfoldImage = null!;
    [Bound] private Image _foldImage = null!;
    [Bound] private LayoutRect _childRoot = null!;
    [Bound] private LayoutGroup _childLayoutGroup = null!;

    public virtual Toggle unfoldToggle => _unfoldToggle;
    public virtual LayoutRect foldingHeaderRoot => _foldingHeaderRoot;
    public virtual Image unfoldImage => _unfoldImage;
    public virtual Image foldImage => _foldImage;
    public virtual LayoutRect childRoot => _childRoot;
    public virtual LayoutGroup childLayoutGroup => _childLayoutGroup;
}
