using System.Collections;
using GuildRoomField;
using static GuildRoomFarmEffectData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>What the windows of one kind of plot share: the plots, what can be planted there, and what the player has for it.</summary>
public sealed class GuildFarmFacilityData(GuildRoomFarmKind farmKind, ItemElement? shortenItem)
{
    public readonly GuildRoomFarmKind farmKind = farmKind;

    /// <summary>What makes a plot ripe earlier.</summary>
    public readonly ItemElement? shortenItem = shortenItem;

    public long money;
    public Bag[] bags = [], garages = [];

    /// <summary>How many of <see cref="shortenItem"/> the player has chosen; 0 if he has changed his mind.</summary>
    public int shortningItemUseInputAmount;

    public SeedInfo[] seedInfos = [];

    /// <summary>The chosen plot. The farm has the same object.</summary>
    public FrameSituation? selectSituation;

    public SeedInfo? selectSeed;

    /// <summary>Something that can be planted.</summary>
    public sealed class SeedInfo
    {
        public int ItemNo;

        /// <summary>A pile of it in the bag; 0 if there is none.</summary>
        public long uniqueId;

        /// <summary>How many the player can use.</summary>
        public int amount;

        public GuildRoomSeedItemElement? element;
    }

    /// <summary>Takes the number and the size of a pile in the bag, then those of one in the garage.</summary>
    public delegate void HaveItemCount(long bagUniqueNo, int bagCount, long garageUniqueNo, int garageCount);

    /// <summary>None anywhere but on a farm.</summary>
    public static GuildRoomFarmController? roomController => GuildRoomFarmController.instance;

    public static int facilityId => roomController?.facility_id ?? 0;
    public int level => roomController?.section_info.GetLevel((int)farmKind) ?? 1;
    public FrameSituation[] frameSituations => roomController?.GetSituations((int)farmKind) ?? [];
    public State selectSituationState => selectSituation?.state ?? State.kEmpty;

    /// <summary>Asks for all of it anew, also for what other members have done with the plots.</summary>
    public IEnumerator Update()
    {
        yield return CommonApi.GetCharaMoneyStart(reply => money = reply.inAccountMoney);
        yield return CommonApi.GetInventoryItemListStart(reply => bags = reply.inBag);
        yield return CommonApi.ListupGarageStart((items, _) => garages = items);
        foreach (var situation in frameSituations)
            yield return Refresh(situation);
        seedInfos = [.. GlobalResources.instance.guildRoomSeedItemData.FindAll((int)farmKind, level, SceneManager.serverTimeManager.EmulationTime).Select(Describe)];
    }

    /// <summary>Reads one plot anew.</summary>
    public TaskHandle Refresh(FrameSituation situation) => CommonApi.GuildRoomFarmSingleGet(reply =>
    {
        if (reply.result == ServerApiResult.GAMEAPIRESULT_OK)
            UpdateSituation(situation, reply);
    }, facilityId, (int)farmKind, situation.id);

    /// <summary>Takes over how the chosen plot is now. Without a reply the farm only shows what was changed here.</summary>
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

    /// <summary>Asks what the chosen plot brings. The server settles that once for all members.</summary>
    /// <param name="dest">Told how that went.</param>
    public IEnumerator AcceptHarvestItems(Action<ServerApiResult>? dest = null)
    {
        if (selectSituation is not { } situation)
            yield break;
        situation.harvest_items.Clear();
        yield return CommonApi.GuildRoomFarmPlantHarvest(reply =>
        {
            dest?.Invoke(reply.result);
            // Choosing a plot twice asks twice, and both answers tell all of it.
            situation.harvest_items.Clear();
            situation.harvest_items.AddRange(reply.harvest_info!.Select(part => new HarvestInfo
            {
                item_id = part.item_id, amount = part.item_count,
                harvest_index = part.harvest_index,
            }));
            situation.bonus_value = reply.new_bonus_value;
        }, facilityId, (int)farmKind, situation.id);
    }

    /// <summary>How much of an item the player has, in the bag and in the garage. Locked ones count only if that is wanted.</summary>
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

    /// <summary>The piles of an item that can be used, those in the bag first.</summary>
    public IEnumerable<Bag> PilesOf(int itemNo) => bags.Concat(garages).Where(item => item.itemNo == itemNo && !item.locked);

    SeedInfo Describe(int no)
    {
        var seed = new SeedInfo { ItemNo = no, element = GlobalResources.instance.guildRoomSeedItemData.Find(no) };
        GetHaveItemCount((uniqueNo, bagCount, _, garageCount) => (seed.uniqueId, seed.amount) = (uniqueNo, bagCount + garageCount), no, includeLock: false);
        return seed;
    }
}
