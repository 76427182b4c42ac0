/// <summary>Base class for pull-down lists. The list closes when the player taps outside it.</summary>
public abstract class PullDownControl : DrawerControl
{
    [Bound] Button m_backColliderButton = null!;
    Action<object?>? m_onClickBar;

    /// <summary>Raised when the player clicks an entry, with the data that is attached to the entry.</summary>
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

    // Leads keys and game pad into the list, which they leave only by choosing or cancelling.
    protected override void OnOpenStart()
    {
        base.OnOpenStart();
        contentPanel.GetBelow<Selectable>()?.Select();
    }

    protected override void OnCloseStart()
    {
        if (EventSystem.Current?.Selected?.GetAbove<PullDownRow>() is not null)
            button?.Select();
        base.OnCloseStart();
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
