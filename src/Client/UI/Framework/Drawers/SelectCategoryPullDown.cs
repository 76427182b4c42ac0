/// <summary>
/// A pull-down list with check marks. It stays open while the player ticks and unticks bars. Listeners must keep track of the ticked bars
/// themselves.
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
