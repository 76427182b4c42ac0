using System.Collections;

public partial class CommonApi
{
    /// <summary>Requests the list of all items that the player's own character has equipped.</summary>
    public static TaskHandle GetEquipInfoListStart(Action<EquipListResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new EquipListRequestPacket());

    public static TaskHandle GetEquipBuffListStart(Action<BuffExInfo[]> dst) =>
        NetManager.inst.ExchangePacket<EquipBuffListResponsePacket>(reply => dst(reply.BuffEx!), new EquipBuffListRequestPacket());

    /// <param name="dst">Receives the response.</param>
    /// <param name="item_uid">Unique ID of the item to equip.</param>
    /// <param name="equipPoint">Equipment slot for the item.</param>
    /// <param name="setNo">Equipment set to change; 0 for the current equipment.</param>
    /// <param name="isQuiet">Whether the server does not notify other players yet.</param>
    public static TaskHandle EquipPutOnStart(
        Action<EquipPutOnResponsePacket> dst, long item_uid, EquipPutOnRequestPacket.EquipPoint equipPoint,
        int setNo, bool isQuiet) =>
        NetManager.inst.ExchangePacket(dst, new EquipPutOnRequestPacket(item_uid, equipPoint, setNo) { outSkipChangeNotify = isQuiet });

    public static TaskHandle EquipTakeOffStart(Action<EquipTakeOffResponsePacket> dst, long item_uid, int setNo) =>
        NetManager.inst.ExchangePacket(dst, new EquipTakeOffRequestPacket(item_uid, setNo));

    public static TaskHandle EquipSetSaveStart(Action<EquipSetSaveResponse> dst, int setNo, string setName, long[] equipItemList, long[] avatarItemList) =>
        NetManager.inst.ExchangePacket(dst, new EquipSetSaveRequest(setNo, setName, equipItemList, avatarItemList));

    /// <summary>Equips a saved set: its equipment, its costume, or both. Tells the player if some items could not be equipped.</summary>
    public static TaskHandle EquipSetEquipStart(Action<EquipSetEquipResponse> dst, int setNo, bool isEquipOnly = false, bool isAvatarOnly = false) =>
        NetManager.inst.ExchangePacket<EquipSetEquipResponse>(reply =>
        {
            dst(reply);
            if (reply.failList is { Count: > 0 } failed)
                InformTextWindow.ShowText(failed.Exists(piece => piece.ngReason == EquipSetEquipFailInfo.EquipNgReason.NgReason_NoRoom)
                    ? StringTable.GetStringTable(StringTable.TableData.Common_Error_TooManyStack) : StringTable.SetNotWhole, isDuplicationCheck: true);
        }, new EquipSetEquipRequest(setNo, isEquipOnly, isAvatarOnly));

    /// <summary>Requests the items that the account must hand in as a penalty.</summary>
    public static TaskHandle PenaltyItemGetInfo(Action<PenaltyItemGetInfoResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new PenaltyItemGetInfoRequestPacket());

    public static TaskHandle PenaltyItemPay(Action<ServerApiResult> dst, AmountStackInfo[] costs, PenaltyItemGetInfoResponsePacket.PenaltyType penaltyType) =>
        NetManager.inst.ExchangePacket<PenaltyItemPayResponsePacket>(reply => dst(reply.result), new PenaltyItemPayRequestPacket(costs, penaltyType));

    /// <summary>Requests all bonuses of the player's own character, including status points and skill points from achievements.</summary>
    public static TaskHandle GetBuffAffectInfoStart(Action<CharacterBuffAffectInfoResponsePacket> dst)
    {
        return NetManager.inst.StartTask(Fetch());

        IEnumerator Fetch()
        {
            CharacterBuffAffectInfoResponsePacket? reply = null;
            yield return NetManager.inst.ExchangePacket<CharacterBuffAffectInfoResponsePacket>(bonuses => reply = bonuses, new CharacterBuffAffectInfoRequestPacket());
            if (reply is null)
                yield break;
            AchieveClearInfo[] clears = [];
            yield return AchieveGetClearInfoListStart(list => clears = list);
            reply.total.achieveStatusPoint = Points(clears, AchievementElement.EtcRewardType.StatusPoint);
            reply.total.achieveSkillPoint = Points(clears, AchievementElement.EtcRewardType.SkillPoint);
            dst(reply);
        }

        static int Points(AchieveClearInfo[] clears, AchievementElement.EtcRewardType type) =>
            clears.Where(clear => clear.gained).Select(clear => GlobalResources.instance.achievementData.Find(clear.achive_no))
                .Sum(deed => deed?.etcRewardType == type ? Math.Max(deed.etcRewardCount, 0) : 0);
    }

    /// <summary>Requests the items of a saved set.</summary>
    public static TaskHandle EquipSetLoadStart(Action<EquipSetLoadResponse> dst, int setNo) =>
        InTurn("EquipSetLoadStart", () => NetManager.inst.ExchangePacket(dst, new EquipSetLoadRequest(setNo)));
}
