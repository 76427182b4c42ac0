public sealed class ConnectingDialog : Component
{
    const int DOT_MAX = 3;
    const string DOT_CHAR = "・";

    [Bound] SceneObject _imageArea = null!;
    [Bound] Text _messageText = null!;
    int dotCnt;

    public SceneObject imageArea => _imageArea;
    public Text messageText => _messageText;

    protected override void OnCreate()
    {
        SetImageEnable(false);
        ResetText();
    }

    public void UpdateText()
    {
        _messageText.Value = StringTable.SystemUI42 + string.Concat(Enumerable.Repeat(DOT_CHAR, dotCnt));
        dotCnt = dotCnt < DOT_MAX ? dotCnt + 1 : 0;
    }

    public void ResetText()
    {
        dotCnt = 0;
        UpdateText();
    }

    public void SetImageEnable(bool state) => _imageArea.Active = state;
}
