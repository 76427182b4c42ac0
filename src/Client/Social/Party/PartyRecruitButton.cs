/// <summary>Button above a party leader's head. It shows that the party is looking for members, and lets the player join.</summary>
public sealed class PartyRecruitButton : Component, IHitFilter
{
    [Bound] Text m_Comment = null!;
    [Bound] Image m_KeyTexture = null!;
    [Bound] Button button = null!;

    /// <summary>Opens the window in which the player can view a party before joining it. That window sets this delegate.</summary>
    public static Action<PartyAcceptInfo> open { get; set; } = _ => NotOpenYet.Tell("the window of another party");

    public PartyAcceptInfo PartyInfo { get; private set; }
    public FieldPlayerController? RecruitPlayer { get; private set; }

    public bool DispEnable
    {
        get => Object.Active;
        set => Object.Active = value;
    }

    public static PartyRecruitButton Create(OverheadPanel.OverheadPanelFPC panel) => UIUtil.CreateUI<PartyRecruitButton>("GELM/OverheadPanel/PartyRecruitButton", panel);

    public void SetData(PartyAcceptInfo info, FieldPlayerController recruitPlayer)
    {
        button.OnClick.Add(OnClick);
        RecruitPlayer = recruitPlayer;
        UpdateData(info);
    }

    public void UpdateData(PartyAcceptInfo info)
    {
        PartyInfo = info;
        m_Comment.Value = Markup.Escape(info.comment ?? "");
        m_KeyTexture.Object.Active = info.password is { Length: > 0 };
    }

    bool IsOwn => PartyManager.inst?.myPartyAcceptInfo?.leader_no == PartyInfo.leader_no;

    // The button of the player's own party does nothing. It is always in the middle of the screen, so taps must reach the monsters and NPCs
    // behind it.
    bool IHitFilter.IsHitAt(Vector2 screen, Camera? camera) => !IsOwn;

    public void OnClick()
    {
        if (!IsOwn && UIManager.MainUIVisible)
            open(PartyInfo);
    }
}
