public class ColorCellView : Component
{
    [field: Bound] public Toggle toggle { get; } = null!;
    [field: Bound] public Image checkImage { get; } = null!;
    [field: Bound] public Image colorImage { get; } = null!;
    [field: Bound] public Text mainText { get; } = null!;
}
