using System.Runtime.CompilerServices;

/// <summary>The player's party, and the other parties that are looking for members, as last sent by the server.</summary>
public sealed partial class PartyManager : Component
{
    public static PartyManager? inst { get; private set; }

    /// <summary>Members of the player's party; empty without a party.</summary>
    public PartyMemberInfo[] memberInfoS { get; private set; } = [];
    public long partyId { get; private set; }

    /// <summary>Character ID of the party's leader; 0 without a party.</summary>
    public int leaderCharaNo { get; private set; }
    public PartyMemberInfo? leaderInfo { get; private set; }

    /// <summary>Conditions for new members of the player's party; null while the party is not looking for members.</summary>
    public PartyAcceptInfo? myPartyAcceptInfo { get; private set; }
    public bool recruitFlag => myPartyAcceptInfo is not null;

    /// <summary>Whether the party is open to players who are nearby in the real world.</summary>
    public bool IsAreaParty { get; set; }

    /// <summary>Whether the party's data has been requested since the last login.</summary>
    public bool partyInfoInitialized { get; set; }

    protected override void OnCreate() => inst = this;

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => inst?.Forget());

    public bool isMyRecruit(PartyAcceptInfo info) => recruitFlag && PlayerController.inst.playerNo == leaderCharaNo && info.leader_no == leaderCharaNo;

    /// <summary>
    /// Whether a player belongs to the player's party. Called for every character in every frame, so it uses a simple loop for speed.
    /// </summary>
    public bool IsPartyMember(int playerNo)
    {
        foreach (var member in memberInfoS)
        {
            if (member.playerNo == playerNo)
                return true;
        }
        return false;
    }

    /// <summary>Whether somebody from the player's party has a place in a room.</summary>
    public bool IsIn(PvpRoomDetailInfo room) => room.playerInfoS?.Any(player => IsPartyMember(player.character_no)) is true;

    public bool IsPartyAffiliation() => PlayerController.inst is { } player && IsPartyMember(player.playerNo);

    /// <summary>Clears the party's data, except for its ID, which stays until the next response of the server.</summary>
    public void MyPartyInfoReset()
    {
        memberInfoS = [];
        leaderCharaNo = 0;
        leaderInfo = null;
        myPartyAcceptInfo = null;
        IsAreaParty = false;
    }

    /// <summary>Clears all data about parties, and stops looking for members.</summary>
    public void PartyReset()
    {
        if (myPartyAcceptInfo is { } recruit)
            CancelRecruit(recruit);
        Forget();
        notifyPartyInfoUpdate();
    }

    // Called when the character logs out. The party continues to look for members, because the server decides about that.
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
