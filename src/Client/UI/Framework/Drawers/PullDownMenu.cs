/// <summary>A pull-down list from which the player chooses one entry.</summary>
public class PullDownMenu : PullDownControl
{
    public void AddContent(object? meta_data, string text) =>
        UIUtil.CreateUI<PullDownBar>("GELM/Common/PullDownBar", contentRectTra.Object).SetInfo(text, meta_data, Pick);

    void Pick(object? meta_data)
    {
        OnCloseStart();
        ReportBar(meta_data);
    }
}
