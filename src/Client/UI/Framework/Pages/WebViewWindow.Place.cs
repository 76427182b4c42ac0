// Position and size of the browser view, either in pixels or as fractions of the screen.
public partial class WebViewWindow
{
    [Bound] Vector2 m_pos;
    [Bound] Vector2 m_size = Vector2.One;
    [Bound] bool m_isSizeParCtrl = true;
    [Bound] bool m_isPosParCtrl = true;

    /// <summary>
    /// Left margin minus right margin, and bottom margin minus top margin. Both are 0 if the view is in the centre of the screen.
    /// </summary>
    public Vector2 Pos { get => m_pos; set => SetPos(value.X, value.Y); }

    public Vector2 Size { get => m_size; set => SetSize(value.X, value.Y); }

    /// <summary>
    /// Changes only the unit and keeps the number, so a size of 0.5 turns from half the screen into
    /// half a pixel; ChangeSizeParCtrl converts the number as well.
    /// </summary>
    public bool IsSizeParCtrl
    {
        get => m_isSizeParCtrl;
        set
        {
            m_isSizeParCtrl = value;
            SendMargins();
        }
    }

    public bool IsPosParCtrl
    {
        get => m_isPosParCtrl;
        set
        {
            m_isPosParCtrl = value;
            SendMargins();
        }
    }

    static Vector2 ScreenSize => new(ScreenResolution.GetScreenWidthForWebView(), ScreenResolution.GetScreenHeightForWebView());

    public void SetPos(float x, float y)
    {
        m_pos = new(x, y);
        SendMargins();
    }

    public void SetSize(float w, float h)
    {
        m_size = new(w, h);
        SendMargins();
    }

    public void ChangeSizeParCtrl(bool relative)
    {
        if (relative == m_isSizeParCtrl)
            return;
        // Must precede SetSize, which sends the margins at once in the unit of this flag. With a
        // screen width of 1000, a relative 0.5 becomes 500 pixels and the view looks the same.
        m_isSizeParCtrl = relative;
        var size = relative ? m_size / ScreenSize : m_size * ScreenSize;
        SetSize(size.X, size.Y);
    }

    public void ChangePosParCtrl(bool relative)
    {
        if (relative == m_isPosParCtrl)
            return;
        m_isPosParCtrl = relative;
        var pos = relative ? m_pos / ScreenSize : m_pos * ScreenSize;
        SetPos(pos.X, pos.Y);
    }

    /// <summary>
    /// Takes top before right, but GetMargins returns right before top. Tuples convert by position,
    /// so reorder its result before passing it in.
    /// </summary>
    public void SetMargins((int left, int top, int right, int bottom) margins) =>
        SetMargins(margins.left, margins.top, margins.right, margins.bottom);

    /// <summary>
    /// The margins must be in the unit that both flags select. Relative margins of 0.1 left and 0.3
    /// right give a width of 0.6 and a Pos.X of -0.2.
    /// </summary>
    public void SetMargins(float left, float top, float right, float bottom)
    {
        var whole = m_isSizeParCtrl ? Vector2.One : ScreenSize;
        m_size = whole - new Vector2(left + right, top + bottom);
        m_pos = new(left - right, bottom - top);
        SendMargins();
    }

    /// <summary>
    /// Halves the unused space, then adds half of Pos to one side and takes it from the other. For
    /// a width of 1000, a relative size of 0.5 and a position of 0.25, spare is 250 and offset 125,
    /// so left is 375 and right 125.
    /// </summary>
    public (int left, int right, int top, int bottom) GetMargins()
    {
        var spare = (ScreenSize - (m_isSizeParCtrl ? m_size * ScreenSize : m_size)) / 2;
        var offset = m_pos * (m_isPosParCtrl ? ScreenSize : Vector2.One) / 2;
        return ((int)(spare.X + offset.X), (int)(spare.X - offset.X), (int)(spare.Y - offset.Y), (int)(spare.Y + offset.Y));
    }

    /// <summary>
    /// Does nothing without a view; OpenWebView calls it again, so values set earlier still take
    /// effect.
    /// </summary>
    void SendMargins()
    {
        var (left, right, top, bottom) = GetMargins();
        WebViewObject?.SetMargins(left, top, right, bottom);
    }
}
