/// <summary>
/// A pull-down list whose entries have check boxes. It stays open while the player changes them. Listeners must keep track of the checked
/// entries themselves.
/// </summary>
public class SelectCategoryPullDown : PullDownControl
{
    public void AddContent(object? meta_data, string text, bool isCheck)
    {
        var bar = UIUtil.CreateUI<PullDownToggleBar>("GELM/Common/PullDownToggleBar", contentRectTra.Object);
        bar.SetMessage(text);
        bar.toggle.OnValueChanged.Clear();
        bar.toggle.IsOn = isCheck;
        bar.toggle.OnValueChanged.Add(_ => ReportBar(meta_data));
    }
}
