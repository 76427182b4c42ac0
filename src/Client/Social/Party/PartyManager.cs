using System.Runtime.CompilerServices;

/// <summary>The own party, and the others that look for members near by, as the server last told it.</summary>
public sealed partial class PartyManager : Component
{
    public static PartyManager? inst { get; private set; }

    /// <summary>Empty without a party.</summary>
    public PartyMemberInfo[] memberInfoS { get; private set; } = [];
    public long partyId { get; private set; }

    /// <summary>0 without a party.</summary>
    public int leaderCharaNo { get; private set; }
    public PartyMemberInfo? leaderInfo { get; private set; }

    /// <summary>Whom the own party looks for, while it does.</summary>
    public PartyAcceptInfo? myPartyAcceptInfo { get; private set; }
    public bool recruitFlag => myPartyAcceptInfo is not null;

    /// <summary>Open to players who are near on the map of the real world.</summary>
    public bool IsAreaParty { get; set; }

    /// <summary>The server has been asked since the login.</summary>
    public bool partyInfoInitialized { get; set; }

    protected override void OnCreate() => inst = this;

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => inst?.Forget());

    public bool isMyRecruit(PartyAcceptInfo info) => recruitFlag && PlayerController.inst.playerNo == leaderCharaNo && info.leader_no == leaderCharaNo;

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

    public bool IsPartyAffiliation() => PlayerController.inst is { } player && IsPartyMember(player.playerNo);

    /// <summary>Forgets the party; its number stays until the server is asked again.</summary>
    public void MyPartyInfoReset()
    {
        memberInfoS = [];
        leaderCharaNo = 0;
        leaderInfo = null;
        myPartyAcceptInfo = null;
        IsAreaParty = false;
    }

    /// <summary>Forgets all there is, and ends the search for members.</summary>
    public void PartyReset()
    {
        if (myPartyAcceptInfo is { } recruit)
            CancelRecruit(recruit);
        Forget();
        notifyPartyInfoUpdate();
    }

    // The server knows best what becomes of the party of who has gone.
    void Forget()
    {
        MyPartyInfoReset();
        PartyButtonAllDelete();
        acceptInfoS = [];
        partyId = 0;
        partyInfoInitialized = false;
        prevInfoTime = double.NegativeInfinity;
        lastAcceptListTime = double.NegativeInfinity;
    }
}
