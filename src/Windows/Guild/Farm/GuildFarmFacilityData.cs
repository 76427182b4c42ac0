using System.Collections;
using GuildRoomField;
using static GuildRoomFarmEffectData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Data shared by the windows for one kind of plot: the plots, the seeds, and the player's items.</summary>
public sealed class GuildFarmFacilityData(GuildRoomFarmKind farmKind, ItemElement? shortenItem)
{
    public readonly GuildRoomFarmKind farmKind = farmKind;

    /// <summary>Item that shortens the time until the harvest.</summary>
    public readonly ItemElement? shortenItem = shortenItem;

    public long money;
    public Bag[] bags = [], garages = [];

    /// <summary>Number of <see cref="shortenItem"/> that the player wants to use; 0 if the player has cancelled.</summary>
    public int shortningItemUseInputAmount;

    public SeedInfo[] seedInfos = [];

    /// <summary>The chosen plot. The farm uses the same object, so changes are visible on the farm as well.</summary>
    public FrameSituation? selectSituation;

    public SeedInfo? selectSeed;

    /// <summary>Something that can be planted, such as a seed or a bait.</summary>
    public sealed class SeedInfo
    {
        public int ItemNo;

        /// <summary>Unique ID of a stack in the bag; 0 if there is none.</summary>
        public long uniqueId;

        /// <summary>Number of seeds that the player can use.</summary>
        public int amount;

        public GuildRoomSeedItemElement? element;
    }

    /// <summary>Receives the unique ID and size of a stack in the bag, followed by those of a stack in storage.</summary>
    public delegate void HaveItemCount(long bagUniqueNo, int bagCount, long garageUniqueNo, int garageCount);

    /// <summary>The farm on which the player is; null elsewhere.</summary>
    public static GuildRoomFarmController? roomController => GuildRoomFarmController.instance;

    public static int facilityId => roomController?.facility_id ?? 0;
    public int level => roomController?.section_info.GetLevel((int)farmKind) ?? 1;
    public FrameSituation[] frameSituations => roomController?.GetSituations((int)farmKind) ?? [];
    public State selectSituationState => selectSituation?.state ?? State.kEmpty;

    /// <summary>Loads all data again, including changes that other members have made to the plots.</summary>
    public IEnumerator Update()
    {
        yield return CommonApi.GetCharaMoneyStart(reply => money = reply.inAccountMoney);
        yield return CommonApi.GetInventoryItemListStart(reply => bags = reply.inBag);
        yield return CommonApi.ListupGarageStart((items, _) => garages = items);
        foreach (var situation in frameSituations)
            yield return Refresh(situation);
        seedInfos = [.. GlobalResources.instance.guildRoomSeedItemData.FindAll((int)farmKind, level, SceneManager.serverTimeManager.EmulationTime).Select(Describe)];
    }

    /// <summary>Loads a single plot again.</summary>
    public TaskHandle Refresh(FrameSituation situation) => CommonApi.GuildRoomFarmSingleGet(reply =>
    {
        if (reply.result == ServerApiResult.GAMEAPIRESULT_OK)
            UpdateSituation(situation, reply);
    }, facilityId, (int)farmKind, situation.id);

    /// <summary>
    /// Updates the chosen plot with the server's answer. If there is no answer, shows the plot on the farm with the changes that this
    /// window has made.
    /// </summary>
    public void UpdateSituation(GuildRoomFarmSingleGetResponsePacket? reply)
    {
        if (selectSituation is { } situation)
            UpdateSituation(situation, reply);
    }

    void UpdateSituation(FrameSituation situation, GuildRoomFarmSingleGetResponsePacket? reply)
    {
        if (reply is not null)
            roomController?.Take(farmKind, situation, reply);
        else
            roomController?.SetSituation(situation, (int)farmKind);
    }

    /// <summary>
    /// Requests the items harvested from the chosen plot. The server chooses them only once, so that all members see the same items.
    /// </summary>
    /// <param name="dest">Receives the server's result.</param>
    public IEnumerator AcceptHarvestItems(Action<ServerApiResult>? dest = null)
    {
        if (selectSituation is not { } situation)
            yield break;
        situation.harvest_items.Clear();
        yield return CommonApi.GuildRoomFarmPlantHarvest(reply =>
        {
            dest?.Invoke(reply.result);
            // Removes the former harvest: if the plot was chosen twice, two answers arrive, each with the whole harvest.
            situation.harvest_items.Clear();
            situation.harvest_items.AddRange(reply.harvest_info!.Select(part => new HarvestInfo
            {
                item_id = part.item_id, amount = part.item_count,
                harvest_index = part.harvest_index,
            }));
            situation.bonus_value = reply.new_bonus_value;
        }, facilityId, (int)farmKind, situation.id);
    }

    /// <summary>Counts an item in the bag and in storage. Locked stacks count only if <paramref name="includeLock"/> is set.</summary>
    public bool GetHaveItemCount(HaveItemCount result, int itemNo, bool includeLock)
    {
        var inBag = Count(bags);
        var inGarage = Count(garages);
        result(inBag.uniqueNo, inBag.count, inGarage.uniqueNo, inGarage.count);
        return inBag.count > 0 || inGarage.count > 0;

        (long uniqueNo, int count) Count(Bag[] place)
        {
            var piles = Array.FindAll(place, item => item.itemNo == itemNo && (includeLock || !item.locked));
            return (piles.LastOrDefault().itemUniqueNo, piles.Sum(pile => pile.itemCount));
        }
    }

    /// <summary>Stacks of an item that the player has not locked, those in the bag first.</summary>
    public IEnumerable<Bag> PilesOf(int itemNo) => bags.Concat(garages).Where(item => item.itemNo == itemNo && !item.locked);

    SeedInfo Describe(int no)
    {
        var seed = new SeedInfo { ItemNo = no, element = GlobalResources.instance.guildRoomSeedItemData.Find(no) };
        GetHaveItemCount((uniqueNo, bagCount, _, garageCount) => (seed.uniqueId, seed.amount) = (uniqueNo, bagCount + garageCount), no, includeLock: false);
        return seed;
    }
}
