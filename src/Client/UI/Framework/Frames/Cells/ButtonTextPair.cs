public class ButtonTextPair : Component
{
    [Bound] Button _button = null!;
    [Bound] Text _text = null!;

    public Button button => _button;
    public Text text => _text;
}
