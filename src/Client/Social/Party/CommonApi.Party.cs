public partial class CommonApi
{
    const int AreaParty = 1;

    /// <summary>Invites a player to the party. Calls back with the result and with whether that player has accepted.</summary>
    public static TaskHandle AskPartyInviteStart(Action<ServerApiResult, bool> dst, int charactor_no, string message) =>
        NetManager.inst.ExchangePacketWithTrap<PartyInviteAskRespons>(reply => dst(reply.result, reply.userResult),
            new PartyInviteAskRequest(charactor_no, message), reply => reply.charactor_no == charactor_no);

    public static TaskHandle AnswerPartyInviteStart(Action<ServerApiResult> dst, int charactor_no, bool answer) =>
        Ask<PartyInviteAnswerRespons>(dst, new PartyInviteAnswerRequest(charactor_no, answer));

    public static TaskHandle SetPartyInfoStart(Action<ServerApiResult> dst, bool isShareExp, bool isLevelSync) =>
        Ask<SetPartySettingRespons>(dst, new SetPartySettingRequest(isShareExp, isLevelSync));

    /// <summary>
    /// Requests the party's settings. Calls back with the result, whether members share experience, and whether members' levels are
    /// adjusted to each other.
    /// </summary>
    public static TaskHandle GetPartyInfoStart(Action<ServerApiResult, bool, bool> dst) =>
        NetManager.inst.ExchangePacket<GetPartySettingRespons>(reply => dst(reply.result, reply.isShareExp, reply.isLevelSync), new GetPartySettingRequest());

    /// <summary>Requests whether the party is looking for members.</summary>
    public static TaskHandle GetPartyAcceptState(Action<bool> dst) =>
        NetManager.inst.ExchangePacket<PartyGetAcceptStateResponsePacket>(reply => dst(reply.isAcceptFlg), new PartyGetAcceptStateRequestPacket());

    /// <summary>
    /// Requests the player's party. Calls back with its members, its leader, whether it is open to players nearby in the real world, and
    /// its ID.
    /// </summary>
    public static TaskHandle GetPartyMemberListStart(Action<PartyMemberInfo[], PartyMemberInfo, bool, long> dst) =>
        NetManager.inst.ExchangePacket<PartyInfoResponse>(reply => dst(reply.memberInfoS!, reply.leaderInfo, reply.party_type == AreaParty, reply.party_id),
            new PartyInfoRequest(request_login: true));

    public static TaskHandle GetPartyMemberListStart(Action<PartyMemberInfo[], PartyMemberInfo, bool> dst) =>
        GetPartyMemberListStart((members, leader, isArea, _) => dst(members, leader, isArea));

    public static TaskHandle GetPartyMemberListStart(Action<PartyMemberInfo[], PartyMemberInfo> dst) =>
        GetPartyMemberListStart((members, leader, _, _) => dst(members, leader));

    /// <summary>Requests the members of any party. Calls back with null if the party does not exist.</summary>
    public static TaskHandle GetPartyMemberInfoFromPartyNo(Action<ServerApiResult, PartyInfoFromPartyNoResponse.MemberInfo[]?> dst, long party_no) =>
        NetManager.inst.ExchangePacket<PartyInfoFromPartyNoResponse>(reply => dst(reply.result, reply.member_infos), new PartyGetInfoFromPartyNoRequest(party_no));

    /// <summary>Requests whether the levels of a party's members are adjusted to each other in fights.</summary>
    public static TaskHandle GetPartyLevelSyncInfo(Action<ServerApiResult, bool> dst, long party_no) =>
        NetManager.inst.ExchangePacket<PartyLevelSyncInfoResponse>(reply => dst(reply.result, reply.isStatusCorrect), new PartyGetLevelSyncInfoRequest(party_no));

    public static TaskHandle GetPartyLevelSyncInfo(Action<ServerApiResult, bool> dst, int target_character_no) =>
        NetManager.inst.ExchangePacket<PartyLevelSyncInfoCharaResponse>(reply => dst(reply.result, reply.isStatusCorrect),
            new PartyGetLevelSyncInfoCharaRequest(target_character_no));

    public static TaskHandle PartyGetBonusInfoStart(Action<PartyGetBonusInfoResponse> dst) =>
        NetManager.inst.ExchangePacket(dst, new PartyGetBonusInfoRequest());

    /// <summary>Requests the text and the conditions with which the player's party is looking for members.</summary>
    public static TaskHandle AreaPartyGetMyAcceptParty(Action<PartyAcceptInfo> dst) =>
        NetManager.inst.ExchangePacket<AreaPartyGetMyAcceptPartyResponse>(reply => dst(reply.AcceptInfo), new AreaPartyGetMyAcceptPartyRequest());
}
