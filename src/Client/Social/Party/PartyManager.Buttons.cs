// Buttons above the heads of party leaders who are looking for members.
public sealed partial class PartyManager
{
    readonly List<PartyRecruitButton> m_RecruitButtonList = [];

    /// <summary>Creates the button above a party leader's head. Returns null if the leader's character is not visible.</summary>
    public PartyRecruitButton? CreatePartyRecruitButton(PartyAcceptInfo info)
    {
        // A panel can be non-null and yet already destroyed, hence the additional Exists check.
        if (FieldPlayerManager.inst.GetFieldPlayerBySeatId(info.seatNo) is not { overheadPanel: { } panel } leader || !panel.Exists())
            return null;
        var button = PartyRecruitButton.Create(panel);
        button.SetData(info, leader);
        // The player's own button ignores the display setting, and SetPartyBarEnable skips it for
        // the same reason.
        button.DispEnable = isMyRecruit(info) || SceneManager.inst.uiConfig.dispPartyRecruitPanel;
        return button;
    }

    public void PartyButtonDelete(SeatNo seat) => Remove(button => button.PartyInfo.seatNo == seat);

    public void PartyButtonAllDelete() => Remove(_ => true);

    /// <summary>Shows or hides the buttons of all parties except the player's own.</summary>
    public void SetPartyBarEnable(bool b)
    {
        foreach (var button in m_RecruitButtonList)
        {
            if (button.Exists() && !isMyRecruit(button.PartyInfo))
                button.DispEnable = b;
        }
    }

    /// <summary>Updates a button. Returns whether the button has to be removed, for example because the leader is dead.</summary>
    public bool RecruitButtonCheckRemoveAndUpdate(PartyRecruitButton button)
    {
        if (!button.Exists())
            return true;
        // The button stays while the leader exists and is alive. Above the player's own head it
        // also needs recruitFlag, so it disappears once recruiting has ended.
        if (button.RecruitPlayer is { isDead: false } leader && leader.Exists() && (!leader.IsOwnPC || recruitFlag))
            return false;
        // Losing the own button also ends the recruiting on the server. CancelMyRecruit clears
        // recruitFlag, which makes isMyRecruit false, so the request and the news are not repeated
        // in the next frame.
        if (isMyRecruit(button.PartyInfo))
        {
            CancelMyRecruit();
            NetManager.ShowNews(StringTable.GetStringTable(StringTable.TableData.PartyInfoUI9));
        }
        return true;
    }

    void CheckButtons()
    {
        if (m_RecruitButtonList.Count == 0)
            return;
        if (netMane is { isLogin: true })
            Remove(RecruitButtonCheckRemoveAndUpdate);
        else
            PartyButtonAllDelete();
    }

    /// <summary>
    /// Matches the buttons to a new list: outdated ones go first, then each entry updates its
    /// button or creates one. If the leader is not visible, no button is added, and a later call
    /// tries again.
    /// </summary>
    void UpdateButtons(PartyAcceptInfo[] infos)
    {
        Remove(button => !Array.Exists(infos, info => IsOf(button, info)));
        var most = GlobalResources.instance.constData.partyMaxMember;
        foreach (var info in infos)
        {
            // With a maximum of 4 members, amounts from 1 to 3 keep a button, while 0 or 4 remove
            // it.
            var hasRoom = info.amount >= 1 && info.amount < most;
            if (!hasRoom)
                PartyButtonDelete(info.seatNo);
            else if (m_RecruitButtonList.Find(button => IsOf(button, info)) is { } shown)
                shown.UpdateData(info);
            else if (CreatePartyRecruitButton(info) is { } button)
                m_RecruitButtonList.Add(button);
        }
    }

    /// <summary>
    /// The seat alone is not enough, because another player can have the same seat number after a
    /// change of maps.
    /// </summary>
    static bool IsOf(PartyRecruitButton button, PartyAcceptInfo info) =>
        button.Exists() && button.PartyInfo.seatNo == info.seatNo && button.PartyInfo.leader_no == info.leader_no;

    void Remove(Predicate<PartyRecruitButton> isOver)
    {
        // Runs backwards, so that RemoveAt only moves entries that were already checked. Buttons
        // destroyed elsewhere are dropped too, without calling isOver for them.
        for (var i = m_RecruitButtonList.Count - 1; i >= 0; i--)
        {
            var button = m_RecruitButtonList[i];
            if (button.Exists() && !isOver(button))
                continue;
            m_RecruitButtonList.RemoveAt(i);
            if (button.Exists())
                button.Object.Destroy();
        }
    }
}
