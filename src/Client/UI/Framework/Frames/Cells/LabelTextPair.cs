public class LabelTextPair : Component
{
    [field: Bound] public Text? label { get; }
    [field: Bound] public Text? text { get; }

    public void SetText(string labelStr, string textStr)
    {
        label?.Value = labelStr;
        text?.Value = textStr;
    }
}
