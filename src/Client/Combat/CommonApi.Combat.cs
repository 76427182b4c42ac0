/*
 * Asks the server for the skills and bonuses of the player's character, or for changes to the
 * skills. Each method builds one request, gives it to NetManager with a callback and returns the
 * task handle; the callback receives the reply or just the part that the caller needs. Two of the
 * requests also pass a predicate that picks out the reply meant for this player.
 */
using System.Collections;

public partial class CommonApi
{
    /// <summary>
    /// Requests the skills that the player's own character has learned. The callback receives null if the server does not respond.
    /// </summary>
    public static TaskHandle LerningSkillLoadList(Action<LerningSkillLoadResponsePacket?> dst, bool isRequestAll, bool isRequestGage) =>
        NetManager.inst.StartTask(LerningSkillLoadListInternal(dst, isRequestAll, isRequestGage));

    static IEnumerator LerningSkillLoadListInternal(Action<LerningSkillLoadResponsePacket?> dst, bool isRequestAll, bool isRequestGage)
    {
        // Stays null unless an accepted reply sets it, which is how the callback learns that no
        // answer came.
        LerningSkillLoadResponsePacket? known = null;
        // Accepts a reply whose player number is 0 or the player's own. While there is no
        // PlayerController, only 0 matches.
        yield return NetManager.inst.ExchangePacketWithTrap<LerningSkillLoadResponsePacket>(reply => known = reply,
            new LerningSkillLoadRequest(isRequestAll, isRequestGage), reply => reply.player_no == 0 || reply.player_no == PlayerController.inst?.playerNo);
        dst(known);
    }

    public static TaskHandle LerningSkillResetStart(Action<ServerApiResult> dst, int targetFeatureNo) =>
        NetManager.inst.ExchangePacket<LerningSkillResetResponsePacket>(reply => dst(reply.result), new LerningSkillResetRequest(targetFeatureNo));

    public static TaskHandle LerningSkillUseStart(Action<ServerApiResult> dst, int skillitem_no, bool enable) =>
        NetManager.inst.ExchangePacket<LerningSkillUseResponse>(reply => dst(reply.result), new LerningSkillUseRequest(skillitem_no, enable));

    /// <summary>
    /// The callback may be null; the request is sent all the same.
    /// </summary>
    public static TaskHandle LerningSkillLernStart(Action<ServerApiResult>? dst, int skillitem_no) =>
        NetManager.inst.ExchangePacket<LerningSkillLernResponsePacket>(reply => dst?.Invoke(reply.result), new LerningSkillLernRequest(skillitem_no));

    public static TaskHandle CharSpecialBonusInfoStart(Action<CharSpecialBonusInfo> dst) =>
        NetManager.inst.ExchangePacketWithTrap<CharSpecialBonusInfoResponsePacket>(reply => dst(reply.info),
            new CharSpecialBonusInfoRequest(), reply => reply.seat_no == NetManager.inst.m_seatNo);

    /// <summary>Requests the player's temporary bonuses, such as those from items and achievements.</summary>
    public static TaskHandle BuffExListStart(Action<BuffExListResponsePacket> dst) => NetManager.inst.ExchangePacket(dst, new BuffExListRequestPacket());
}
