public partial class CommonApi
{
    /// <summary>The skills that the own character has learned.</summary>
    public static TaskHandle LerningSkillLoadList(Action<LerningSkillLoadResponsePacket> dst, bool isRequestAll, bool isRequestGage) =>
        NetManager.inst.ExchangePacketWithTrap(dst, new LerningSkillLoadRequest(isRequestAll, isRequestGage),
            reply => reply.player_no == 0 || reply.player_no == PlayerController.inst?.playerNo);

    public static TaskHandle LerningSkillLernStart(Action<ServerApiResult>? dst, int skillitem_no) =>
        NetManager.inst.ExchangePacket<LerningSkillLernResponsePacket>(reply => dst?.Invoke(reply.result), new LerningSkillLernRequest(skillitem_no));

    public static TaskHandle CharSpecialBonusInfoStart(Action<CharSpecialBonusInfo> dst) =>
        NetManager.inst.ExchangePacketWithTrap<CharSpecialBonusInfoResponsePacket>(reply => dst(reply.info),
            new CharSpecialBonusInfoRequest(), reply => reply.seat_no == NetManager.inst.m_seatNo);

    /// <summary>The extra buffs of the account.</summary>
    public static TaskHandle BuffExListStart(Action<BuffExListResponsePacket> dst) => NetManager.inst.ExchangePacket(dst, new BuffExListRequestPacket());
}
