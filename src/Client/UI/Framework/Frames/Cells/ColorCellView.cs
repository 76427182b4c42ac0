public class ColorCellView : Component
{
    [Bound] private Toggle m_toggle = null!;
    [Bound] private Image m_checkImage = null!;
    [Bound] private Image m_colorImage = null!;
    [Bound] private Text m_mainText = null!;

    public Toggle toggle => m_toggle;
    public Image checkImage => m_checkImage;
    public Image colorImage => m_colorImage;
    public Text mainText => m_mainText;
}
