using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.Dungeon;

// Data about the player that determines which dungeons they can enter.
public abstract partial class DungeonData
{
    readonly Dictionary<int, GetCharacterProfileRespons> characterProfileDic = [];
    List<Bag>? inventoryInfoList;
    GuildInfoGetRespons? guildInfoResponse;
    EquipListResponsePacket? equipListResponse;
    ChrStatResponsePacket? charStatusResponse;

    /// <summary>Passes the items in the bag, followed by those in the storage, to the callback.</summary>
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

    /// <summary>Passes the player's guild and its members to the callback.</summary>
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

    /// <summary>Requests the character's stats. The response also updates the stats that the main screen shows.</summary>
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
    /// Passes the reasons why the player cannot enter a dungeon or a room to the callback. It is not called if the server does not respond.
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
        // Reload the items, because some may just have been used to restore DP.
        yield return InventoryInfoList(reply => items = reply, isForce: true);
        if (status is not null && gear is not null)
            dest(META.CheckCondition(dungeonElement, roomDetailInfo, status, items, gear, guild, joinMode, paidInfo));
    }

    /// <summary>Determines how many runs of a dungeon the player can currently pay for.</summary>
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
