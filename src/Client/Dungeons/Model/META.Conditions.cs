using static DungeonElement;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.Dungeon;

// Determines which dungeons are available, and who can enter them.
public static partial class META
{
    static DateTime Now => SceneManager.serverTimeManager.EmulationTime;
    static PlayerController Own => PlayerController.inst;
    static bool IsInParty => PartyManager.inst is { } party && party.IsPartyAffiliation();

    /// <summary>
    /// Returns the dungeons that an NPC currently offers, in the order of the table. Leaves out dungeons that the server opens
    /// automatically.
    /// </summary>
    public static List<DungeonElement> GetValidJointDungeonList(NPCElement npcElement, JoinMode joinMode) =>
        GlobalResources.instance.GetDungeonData(GetPvpRoomMode(npcElement)).FindAll(dungeon => dungeon.isShowList
            && !(dungeon is TechnicalBattleElement && GlobalResources.instance.technicalAutoMakeData.ExistTechnicalId(dungeon.id))
            && CheckValidJointDungeon(dungeon, npcElement, joinMode));

    /// <summary>Whether this NPC has more dungeons that are closed because the player's alliance does not own the required fort.</summary>
    public static bool IsForOwnersOfForts(NPCElement npcElement) =>
        GlobalResources.instance.GetDungeonData(GetPvpRoomMode(npcElement)).FindAll(dungeon => npcElement.ContainShopNo(dungeon.shopNo) && !HasFort(dungeon)).Count > 0;

    public static bool CheckValidJointDungeon(DungeonElement dungeonElement, NPCElement? npcElement, JoinMode joinMode) =>
        dungeonElement.isPermitLocale
        && (npcElement is null || npcElement.ContainShopNo(dungeonElement.shopNo))
        && (joinMode == JoinMode.Join && dungeonElement.ignoreJoinClearCondition
            || dungeonElement.clearAchieveIds.All(deed => deed == 0 || GameSystem.inst.achieveData.CheckAchieveClear(deed)))
        && dungeonElement.isDuringWeek(Now)
        && dungeonElement.activeSchedule.CheckEnable(Now)
        && HasFort(dungeonElement);

    public static List<DungeonElement> GetValidRankingDungeonList(NPCElement npcElement, bool isLastWeek) =>
        GlobalResources.instance.GetDungeonData(GetPvpRoomMode(npcElement)).FindAll(dungeon => CheckValidRankingDungeon(dungeon, npcElement, isLastWeek));

    /// <summary>Whether players can see the ranking of a dungeon. This is the case if the dungeon was open in that week.</summary>
    public static bool CheckValidRankingDungeon(DungeonElement dungeonElement, NPCElement? npcElement, bool isLastWeek)
    {
        if (!dungeonElement.isPermitLocale || !dungeonElement.isShowList || !dungeonElement.isShowRanking || npcElement?.ContainShopNo(dungeonElement.shopNo) is not true
            || Now < dungeonElement.activeSchedule.startDate)
            return false;
        var monday = Now.Date.AddDays(1 - (int)Now.DayOfWeek - (isLastWeek ? 7 : 0));
        return Enumerable.Range(0, 7).Any(day => dungeonElement.activeSchedule.CheckEnable(monday.AddDays(day)));
    }

    /// <summary>Returns the reasons why the player cannot enter a dungeon or one of its rooms.</summary>
    public static ConditionResult CheckCondition(DungeonElement dungeonElement, PvpRoomDetailInfo? roomDetailInfo, ChrStatResponsePacket chrStatResponse,
        List<Bag> inventoryInfoList, EquipListResponsePacket equipListRespons, GuildInfoGetRespons? guildInfoResponse, JoinMode joinMode, PvpRoomPaidInfo paidInfo)
    {
        var result = ConditionResult.None;
        var power = chrStatResponse.inspection;
        Ask(IsBetween(chrStatResponse.inBaseLv, dungeonElement.lvLimitMin, dungeonElement.lvLimitMax), ConditionResult.NotEnoughLv);
        Ask(IsBetween(power, dungeonElement.limitInspectionMin, dungeonElement.limitInspectionMax), ConditionResult.NotEnoughInspection);
        Ask(dungeonElement.joinGroupType != JoinGroupType.Party || IsInParty, ConditionResult.NotJoinParty);
        Ask(dungeonElement.joinGroupType != JoinGroupType.Guild || Own.guildNo > 0, ConditionResult.NotJoinGuild);
        Ask(dungeonElement.joinGroupType != JoinGroupType.Alliance || Own.alliNo > 0, ConditionResult.NotJoinAlliance);
        Ask(HasFort(dungeonElement), ConditionResult.NotHavFort);
        Ask(!dungeonElement.hasEntryApproveEquip || Equip.EquipUpgradeUtil.CheckEquip(equipListRespons, inventoryInfoList, dungeonElement.entryApproveEquipItemNos),
            ConditionResult.NotMatchApproveEquip);

        var cost = GetCost(dungeonElement, joinMode);
        if (cost.hasGpCost && !paidInfo.paid_cost_gp)
        {
            var member = Array.Find(guildInfoResponse?.member_infoS ?? [], member => member.charactor_no == Own.playerNo);
            Ask(member.sub_leader_flg > 0, ConditionResult.NotCreateGpCostRoom);
            Ask(guildInfoResponse?.info.deliveryPoint >= cost.gp, ConditionResult.NotEnoughGp);
        }
        if (cost.hasDpCost && !paidInfo.paid_cost_dp)
        {
            var ratio = RoutineCampaignUtil.FindActiveCampaign(dungeonElement)?.dpMagnification ?? 1;
            Ask(chrStatResponse.inAdventurePoint >= RoutineCampaignElement.GetValue(cost.dp, ratio), ConditionResult.NotEnoughDp);
        }
        if (cost.itemInfo.isValid && !paidInfo.paid_cost_item)
        {
            var count = inventoryInfoList.Where(item => item.itemNo == cost.itemInfo.itemNo && !item.locked).Sum(item => item.itemCount);
            Ask(count >= cost.itemInfo.count, ConditionResult.NotEnoughItem);
        }
        if (roomDetailInfo is { } room)
            Ask(IsBetween(power, room.combatPowerMin, room.combatPowerMax), ConditionResult.NotEnoughRecruitInspection);
        return result;

        void Ask(bool holds, ConditionResult otherwise)
        {
            if (!holds)
                result |= otherwise;
        }
    }

    static bool IsBetween(int value, int min, int max) => CommonUtilBase.CheckInValueRange((long)value, min, max);

    static bool HasFort(DungeonElement dungeonElement) =>
        GameSystem.inst.siegeFortDatas.IsPermit(Own.guildNo, Own.alliNo, Own.guildJoinedTime, dungeonElement.permitFortNos);
}
