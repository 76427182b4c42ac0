public sealed class ConnectingDialog : Component, IPointerClick
{
    const int DOT_MAX = 3;
    const string DOT_CHAR = "・";

    [Bound] AlphaTween _fade = null!;

    int dotCnt;

    [field: Bound] public SceneObject imageArea { get; } = null!;
    [field: Bound] public Text messageText { get; } = null!;

    public void OnPointerClick(PointerEvent e) => ConnectingDialogControl.inst.Press(e.Position);

    protected override void OnCreate()
    {
        SetImageEnable(false);
        ResetText();
    }

    public void UpdateText()
    {
        messageText.Value = StringTable.SystemUI42 + string.Concat(Enumerable.Repeat(DOT_CHAR, dotCnt));
        dotCnt = dotCnt < DOT_MAX ? dotCnt + 1 : 0;
    }

    public void ResetText()
    {
        dotCnt = 0;
        UpdateText();
    }

    public void SetImageEnable(bool state) => imageArea.Active = state;

    /// <summary>
    /// Fades in the dialog. It starts invisible, because most responses of the server arrive before anybody could read it.
    /// </summary>
    public void FadeIn()
    {
        _fade.Sample(0);
        _fade.PlayForward();
    }
}
