/// <summary>A drawer of bars that closes when the player taps anywhere else.</summary>
public abstract class PullDownControl : DrawerControl
{
    [Bound] Button m_backColliderButton = null!;
    Action<object?>? m_onClickBar;

    /// <summary>Told what was attached to the bar.</summary>
    public event Action<object?> OnClickBar
    {
        add => m_onClickBar += value;
        remove => m_onClickBar -= value;
    }

    /// <summary>Spreads the area that catches those taps, usually over the whole screen.</summary>
    public void SetModalCollider(Vector2 min, Vector2 max, Vector3 originPos)
    {
        var rect = m_backColliderButton.LayoutRect;
        rect.OffsetMax = max;
        rect.OffsetMin = min;
        rect.Position = originPos;
    }

    protected override void OnStart()
    {
        m_backColliderButton.Object.Active = false;
        m_backColliderButton.OnClick.Add(CloseStart);
    }

    protected override void OnOpenFinish()
    {
        m_backColliderButton.Object.Active = true;
        base.OnOpenFinish();
    }

    protected override void OnCloseFinish()
    {
        m_backColliderButton.Object.Active = false;
        base.OnCloseFinish();
    }

    protected void ReportBar(object? meta_data) => m_onClickBar?.Invoke(meta_data);
}
