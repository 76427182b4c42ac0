public class LabelTextPair : Component
{
    [Bound] Text? _label;
    [Bound] Text? _text;

    public Text? label => _label;
    public Text? text => _text;

    public void SetText(string labelStr, string textStr)
    {
        _label?.Value = labelStr;
        _text?.Value = textStr;
    }
}
