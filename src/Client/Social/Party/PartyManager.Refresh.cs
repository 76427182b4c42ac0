using System.Collections;

// Asks the server how things are, every few seconds and whenever something happened.
public sealed partial class PartyManager
{
    const double RefreshInterval = 10;

    double prevInfoTime = double.NegativeInfinity, lastAcceptListTime = double.NegativeInfinity;

    /// <summary>The parties that look for members, without those of whom the player wants to hear nothing.</summary>
    public PartyAcceptInfo[] acceptInfoS { get; private set; } = [];

    static NetManager netMane => NetManager.inst;

    /// <summary>Fetches who looks for members in the own channel.</summary>
    public static TaskHandle GetPartyAccept(Action<PartyAcceptInfo[]> dst) => GetPartyAccept(dst, areapartyflg: false, 0, 0);

    public static TaskHandle GetPartyAccept(Action<PartyAcceptInfo[]> dst, bool areapartyflg, double latitude, double longitude) =>
        netMane.ExchangePacket<PartyListAcceptResponse>(reply => dst(Welcome(reply)), new PartyListAcceptRequest(areapartyflg, latitude, longitude));

    /// <summary>Fetches who looks for members anywhere.</summary>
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
        // All that the own character says is in this list; a leader elsewhere says it there.
        if (leaderCharaNo == PlayerController.inst.playerNo)
            myPartyAcceptInfo = null;
        FindOwn(infos);
        UpdateButtons(infos);
    }

    /// <summary>Takes over a list of members that a window has fetched.</summary>
    public void SetPartyInfo(PartyMemberInfo[] infos, PartyMemberInfo leader, bool is_area)
    {
        memberInfoS = infos;
        leaderCharaNo = leader.playerNo;
        leaderInfo = leader;
        IsAreaParty = is_area;
        if (infos.Length == 0)
            MyPartyInfoReset();
    }

    /// <summary>Takes over a list of parties that a window has fetched.</summary>
    public void SetAcceptInfo(PartyAcceptInfo[] infos)
    {
        lastAcceptListTime = Clock.Now;
        acceptInfoS = infos;
        FindOwn(infos);
    }

    /// <summary>After a question just now there is no need to ask again soon.</summary>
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

    // The members of the party decide where the player may speak and whose helpers are seen.
    static void LookAgain()
    {
        GameSystem.inst.chatDatas.CheckRemarkType();
        SceneManager.mobManager.UpdateSummonDispSetting();
    }

    // Seats repeat from field to field; who leads is certain.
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
