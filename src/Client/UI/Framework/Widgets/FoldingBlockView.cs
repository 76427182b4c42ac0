/// <summary>
/// Holds references to the header, the images and the child area of a block;
/// FoldingBlockViewController reads them and does the folding.
/// </summary>
public class FoldingBlockView : Component
{
    [field: Bound] public virtual Toggle unfoldToggle { get; } = null!;
    [field: Bound] public virtual LayoutRect foldingHeaderRoot { get; } = null!;
    [field: Bound] public virtual Image unfoldImage { get; } = null!;
    [field: Bound] public virtual Image foldImage { get; } = null!;
    [field: Bound] public virtual LayoutRect childRoot { get; } = null!;
    [field: Bound] public virtual LayoutGroup childLayoutGroup { get; } = null!;
}
