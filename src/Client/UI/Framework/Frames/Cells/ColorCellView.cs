public class ColorCellView : Component
{
    [Bound] Toggle _toggle = null!;
    [Bound] Image _checkImage = null!;
    [Bound] Image _colorImage = null!;
    [Bound] Text _mainText = null!;

    public Toggle toggle => _toggle;
    public Image checkImage => _checkImage;
    public Image colorImage => _colorImage;
    public Text mainText => _mainText;
}
