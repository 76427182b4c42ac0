public class ColorCellView : Component
{
    [Bound] private Toggle _toggle = null!;
    [Bound] private Image _checkImage = null!;
    [Bound] private Image _colorImage = null!;
    [Bound] private Text _mainText = null!;

    public Toggle toggle => _toggle;
    public Image checkImage => _checkImage;
    public Image colorImage => _colorImage;
    public Text mainText => _mainText;
}
