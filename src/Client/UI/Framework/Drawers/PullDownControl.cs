/// <summary>A pull-down list of bars. It closes when the player taps outside the list.</summary>
public abstract class PullDownControl : DrawerControl
{
    [Bound] Button m_backColliderButton = null!;
    Action<object?>? m_onClickBar;

    /// <summary>Raised with the data that was attached to the clicked bar.</summary>
    public event Action<object?> OnClickBar
    {
        add => m_onClickBar += value;
        remove => m_onClickBar -= value;
    }

    /// <summary>Sets the area in which a tap closes the list, usually the whole screen.</summary>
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
