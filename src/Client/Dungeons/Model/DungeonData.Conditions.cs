using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.Dungeon;

// Data of the player that decides which dungeons are open to them.
public abstract partial class DungeonData
{
    readonly Dictionary<int, GetCharacterProfileRespons> characterProfileDic = [];
    List<Bag>? inventoryInfoList;
    GuildInfoGetRespons? guildInfoResponse;
    EquipListResponsePacket? equipListResponse;
    ChrStatResponsePacket? charStatusResponse;

    /// <summary>Items in the bag, followed by those in the storage.</summary>
    public IEnumerator InventoryInfoList(Action<List<Bag>>? dest, bool isForce)
    {
        if (isForce || inventoryInfoList is null)
        {
            List<Bag> items = [];
            yield return CommonApi.GetInventoryItemListStart(reply => items.AddRange(reply.inBag));
            yield return CommonApi.ListupGarageStart((garage, _) => items.AddRange(garage));
            inventoryInfoList = items;
        }
        dest?.Invoke(inventoryInfoList);
    }

    /// <summary>Gets the player's guild with its members.</summary>
    public IEnumerator GuildInfo(Action<GuildInfoGetRespons>? dest, bool isForce)
    {
        if (isForce || guildInfoResponse is null)
            yield return Morvik.ServerAPI.GuildInfo(reply => guildInfoResponse = reply, 0, withMember: true, withLogin: false, withAbility: false);
        Tell(dest, guildInfoResponse);
    }

    public IEnumerator EquipList(Action<EquipListResponsePacket>? dest, bool isForce)
    {
        if (isForce || equipListResponse is null)
            yield return CommonApi.GetEquipInfoListStart(reply => equipListResponse = reply);
        Tell(dest, equipListResponse);
    }

    /// <summary>The player's status on the screen is updated by the same response.</summary>
    public IEnumerator CharStatus(Action<ChrStatResponsePacket>? dest, bool isForce)
    {
        if (isForce || charStatusResponse is null)
            yield return Morvik.ServerAPI.CharacterStatus(reply => charStatusResponse = reply);
        Tell(dest, charStatusResponse);
    }

    public IEnumerator CharacterProfile(Action<GetCharacterProfileRespons>? dest, int playerNo, bool isForce)
    {
        if (isForce || !characterProfileDic.ContainsKey(playerNo))
            yield return Morvik.ServerAPI.CharacterProfile(reply => characterProfileDic[playerNo] = reply, playerNo);
        Tell(dest, characterProfileDic.GetValueOrDefault(playerNo));
    }

    public IEnumerator CheckCondition(Action<ConditionResult> dest, DungeonElement dungeonElement, PvpRoomDetailInfo? roomDetailInfo, JoinMode joinMode) =>
        CheckCondition(dest, dungeonElement, roomDetailInfo, joinMode, default);

    /// <summary>
    /// Gets the reasons for which the player cannot enter a dungeon or a room. Does not call back if the server does not respond.
    /// </summary>
    public IEnumerator CheckCondition(Action<ConditionResult> dest, DungeonElement dungeonElement, PvpRoomDetailInfo? roomDetailInfo, JoinMode joinMode,
        PvpRoomPaidInfo paidInfo)
    {
        ChrStatResponsePacket? status = null;
        GuildInfoGetRespons? guild = null;
        EquipListResponsePacket? gear = null;
        List<Bag> items = [];
        yield return CharStatus(reply => status = reply, isForce: true);
        if (META.GetCost(dungeonElement, joinMode).hasGpCost)
            yield return GuildInfo(reply => guild = reply, isForce: true);
        yield return EquipList(reply => gear = reply, isForce: false);
        // Items are loaded again, since some may just have been used to restore DP.
        yield return InventoryInfoList(reply => items = reply, isForce: true);
        if (status is not null && gear is not null)
            dest(META.CheckCondition(dungeonElement, roomDetailInfo, status, items, gear, guild, joinMode, paidInfo));
    }

    /// <summary>Gets the means that the player now has to pay for a dungeon.</summary>
    public IEnumerator Budget(Action<PlayBudget> dest, DungeonElement dungeonElement, DungeonElement.RoomCost cost)
    {
        ChrStatResponsePacket? status = null;
        List<Bag> items = [];
        yield return CharStatus(reply => status = reply, isForce: true);
        yield return InventoryInfoList(reply => items = reply, isForce: true);
        if (status is not null)
            dest(new(cost, RoutineCampaignUtil.FindActiveCampaign(dungeonElement), status.inAdventurePoint, items));
    }

    static void Tell<T>(Action<T>? dest, T? answer) where T : class
    {
        if (answer is not null)
            dest?.Invoke(answer);
    }
}
