public class FoldingBlockView : Component
{
    [Bound] Toggle _unfoldToggle = null!;
    [Bound] LayoutRect _foldingHeaderRoot = null!;
    [Bound] Image _unfoldImage = null!;
    [Bound] Image _foldImage = null!;
    [Bound] LayoutRect _childRoot = null!;
    [Bound] LayoutGroup _childLayoutGroup = null!;

    public virtual Toggle unfoldToggle => _unfoldToggle;
    public virtual LayoutRect foldingHeaderRoot => _foldingHeaderRoot;
    public virtual Image unfoldImage => _unfoldImage;
    public virtual Image foldImage => _foldImage;
    public virtual LayoutRect childRoot => _childRoot;
    public virtual LayoutGroup childLayoutGroup => _childLayoutGroup;
}
