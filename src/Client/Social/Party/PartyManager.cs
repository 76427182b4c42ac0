using System.Collections;
using System.Runtime.CompilerServices;

/// <summary>The own party as the server last told it.</summary>
public sealed class PartyManager : Component
{
    public static PartyManager? inst { get; private set; }

    /// <summary>Empty without a party.</summary>
    public PartyMemberInfo[] memberInfoS { get; private set; } = [];
    public long partyId { get; private set; }

    /// <summary>0 without a party.</summary>
    public int leaderCharaNo { get; private set; }
    public PartyMemberInfo? leaderInfo { get; private set; }

    /// <summary>Open to players who are near, not to friends alone.</summary>
    public bool IsAreaParty { get; set; }

    /// <summary>The server has been asked since the login.</summary>
    public bool partyInfoInitialized { get; set; }

    protected override void OnCreate() => inst = this;

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => inst?.PartyReset());

    /// <summary>Every character of the field asks in every frame.</summary>
    public bool IsPartyMember(int playerNo)
    {
        foreach (var member in memberInfoS)
        {
            if (member.playerNo == playerNo)
                return true;
        }
        return false;
    }

    public bool IsPartyMemberBySeatId(SeatNo seat) => Array.Exists(memberInfoS, member => member.seatNo == seat);
    public bool IsPartyAffiliation() => PlayerController.inst is { } player && IsPartyMember(player.playerNo);

    public TaskHandle GetPartyInfoExec() =>
        NetManager.inst.ExchangePacket<PartyInfoResponse>(Take, new PartyInfoRequest(request_login: true));

    public IEnumerator GetPartyInfoExecCor()
    {
        yield return GetPartyInfoExec();
    }

    /// <summary>Forgets the party.</summary>
    public void MyPartyInfoReset()
    {
        memberInfoS = [];
        leaderCharaNo = 0;
        leaderInfo = null;
        IsAreaParty = false;
    }

    public void PartyReset()
    {
        MyPartyInfoReset();
        partyInfoInitialized = false;
    }

    void Take(PartyInfoResponse reply)
    {
        MyPartyInfoReset();
        memberInfoS = reply.memberInfoS!;
        partyId = reply.party_id;
        if (memberInfoS.Length > 0)
            (leaderCharaNo, leaderInfo, IsAreaParty) = (reply.leaderNo, reply.leaderInfo, reply.party_type == 1);
        partyInfoInitialized = true;
    }
}
