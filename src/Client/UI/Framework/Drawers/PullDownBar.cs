/// <summary>
/// Shows one text entry of a pull-down list and passes its stored data to the action on a click or
/// submit.
/// </summary>
public class PullDownBar : PullDownRow, IPointerClick, ISubmit
{
    [Bound] Text m_text = null!;
    object? meta_data;
    Action<object?>? m_onClick;

    public void SetInfo(string text, object? meta, Action<object?>? act)
    {
        m_text.Value = text;
        meta_data = meta;
        m_onClick = act;
    }

    public void OnPointerClick(PointerEvent e) => m_onClick?.Invoke(meta_data);

    public void OnSubmit(UiEvent e) => m_onClick?.Invoke(meta_data);
}
