using System.Collections;

// Requests the player's party and the list of parties that look for members. This happens every few seconds and after changes.
public sealed partial class PartyManager
{
    const double RefreshInterval = 10;

    double prevInfoTime = double.NegativeInfinity, lastAcceptListTime = double.NegativeInfinity;

    /// <summary>Parties that are looking for members, without those of blocked players.</summary>
    public PartyAcceptInfo[] acceptInfoS { get; private set; } = [];

    static NetManager netMane => NetManager.inst;

    /// <summary>
    /// Requests the parties that are looking for members in the player's channel (one of several parallel copies of the maps).
    /// </summary>
    public static TaskHandle GetPartyAccept(Action<PartyAcceptInfo[]> dst) => GetPartyAccept(dst, areapartyflg: false, 0, 0);

    public static TaskHandle GetPartyAccept(Action<PartyAcceptInfo[]> dst, bool areapartyflg, double latitude, double longitude) =>
        netMane.ExchangePacket<PartyListAcceptResponse>(reply => dst(Welcome(reply)), new PartyListAcceptRequest(areapartyflg, latitude, longitude));

    /// <summary>Requests the parties that are looking for members in all channels (parallel copies of the maps).</summary>
    public static TaskHandle GetPartyAccepttAllChannel(Action<PartyAcceptInfo[]> dst) =>
        netMane.ExchangePacket<PartyListAcceptAllChannelResponse>(reply => dst(Welcome(reply)), new PartyListAcceptAllChannelRequest());

    public static void RemoveBlackListFromPartyAcceptInfos(ref PartyAcceptInfo[] infos) =>
        infos = Array.FindAll(infos, info => info.leader_no < 1 || !GameSystem.inst.blackListDatas.Contains(info.leader_no));

    public TaskHandle GetPartyInfoExec()
    {
        prevInfoTime = Clock.Now;
        return CommonApi.GetPartyMemberListStart((members, leader, isArea, no) =>
        {
            partyId = no;
            Take(members, leader, isArea);
        });
    }

    public IEnumerator GetPartyInfoExecCor()
    {
        prevInfoTime = Clock.Now;
        yield return CommonApi.GetPartyMemberListStart(Take);
    }

    public void GetPartyAcceptInfo() => StartTask(GetPartyAcceptInfoTask());

    public IEnumerator GetPartyAcceptInfoTask()
    {
        lastAcceptListTime = Clock.Now;
        PartyAcceptInfo[]? infos = null;
        yield return GetPartyAccept(found => infos = found);
        if (infos is null)
            yield break;
        acceptInfoS = infos;
        // If the player is the leader, the player's party must be in this list. Otherwise it is no longer looking for members. The list
        // does not contain parties whose leaders are in other channels.
        if (leaderCharaNo == PlayerController.inst.playerNo)
            myPartyAcceptInfo = null;
        FindOwn(infos);
        UpdateButtons(infos);
    }

    /// <summary>Sets the members of the player's party from a list that a window has requested.</summary>
    public void SetPartyInfo(PartyMemberInfo[] infos, PartyMemberInfo leader, bool is_area)
    {
        memberInfoS = infos;
        leaderCharaNo = leader.playerNo;
        leaderInfo = leader;
        IsAreaParty = is_area;
        if (infos.Length == 0)
            MyPartyInfoReset();
    }

    /// <summary>Sets the parties that are looking for members from a list that a window has requested.</summary>
    public void SetAcceptInfo(PartyAcceptInfo[] infos)
    {
        lastAcceptListTime = Clock.Now;
        acceptInfoS = infos;
        FindOwn(infos);
    }

    /// <summary>Delays the next automatic request, because a window has just updated the party's data.</summary>
    public void notifyPartyInfoUpdate()
    {
        prevInfoTime = Clock.Now;
        lastAcceptListTime = Clock.Now;
    }

    protected override void OnUpdate()
    {
        if (netMane is { isLogin: true })
        {
            if (Clock.Now - prevInfoTime >= RefreshInterval)
                GetPartyInfoExec();
            if (Clock.Now - lastAcceptListTime >= RefreshInterval)
                GetPartyAcceptInfo();
        }
        CheckButtons();
    }

    void Take(PartyMemberInfo[] members, PartyMemberInfo leader, bool isArea)
    {
        SetPartyInfo(members, leader, isArea);
        foreach (var member in members)
            SceneManager.opcManager.GetOPCByPlayerNo(member.playerNo)?.UpdatePetInfo();
        LookAgain();
        partyInfoInitialized = true;
    }

    // Updates everything that depends on the party: the usable chat channels, and whose summoned monsters are visible.
    static void LookAgain()
    {
        GameSystem.inst.chatDatas.CheckRemarkType();
        SceneManager.mobManager.UpdateSummonDispSetting();
    }

    // Seats (IDs of players on a map) repeat on other maps, so the player's party is found by its leader's character ID.
    void FindOwn(PartyAcceptInfo[] infos)
    {
        var own = Array.FindLastIndex(infos, info => info.leader_no == leaderCharaNo);
        if (leaderCharaNo != 0 && own >= 0)
            myPartyAcceptInfo = infos[own];
    }

    static PartyAcceptInfo[] Welcome(PartyAcceptListResponse reply)
    {
        var infos = reply.infoS!;
        RemoveBlackListFromPartyAcceptInfos(ref infos);
        return infos;
    }
}
