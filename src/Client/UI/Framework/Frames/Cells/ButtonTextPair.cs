public class ButtonTextPair : Component
{
    [Bound] private Button _button = null!;
    [Bound] private Text _text = null!;

    public Button button => _button;
    public Text text => _text;
}
