/*
 * Lists the farm's stone veins or trees and harvests a ripe one as soon as it is clicked.
 * HarvestTask lets Store move stone and wood into the guild hall's stock, reports what was kept
 * and what was thrown away, and opens the harvest window for other items. Store fetches stock and
 * level to work out the free room, then AcceptGuildRoomMaterialTask splits each part into what
 * fits and what does not. The lists accepted and dumped are filled along the way and read at the
 * end. The window for trees changes only texts and sound.
 */
using System.Collections;
using GuildRoomField;
using static GuildRoomFarmEffectData;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window for the farm's stone veins. Stone and wood go into the stock of the guild's hall, as far as there is room.</summary>
public class GuildFarmMiningController : GuildFarmFacilityController
{
    protected override TableData Title => GuildRoomUI214;
    protected override UiWindowNameEnum Help => UiWindowNameEnum.MiningWindow_Mine;
    protected override string HarvestSound => "Sound/305_PICKAXE";

    /// <summary>Name of a single plot, and the heading of the list of stored materials.</summary>
    protected virtual TableData PlotName => GuildRoomUI223;
    protected virtual TableData Taken => GuildRoomUI224;

    public static GuildFarmMiningController Create(GuildFarmFacilityData param, FrameWindowNavigation? navigation) =>
        Create<GuildFarmMiningController>(param, navigation);

    protected override void UpdateContentView()
    {
        page.Clear();
        foreach (var situation in param.frameSituations)
            page.AddFrameBar(situation, GetStringTable(situation.is_empty ? GuildRoomUI142 : PlotName)).onClick.Add(OnClickFrameBar);
        page.noneItemLabel.Object.Active = page.frameBarInstanceList.Count == 0;
        // One description serves the whole page, taken from the first plot whose seed is known.
        // Without such a plot it is empty and afterPlant is hidden.
        var plant = param.frameSituations
            .Select(situation => GlobalResources.instance.guildRoomSeedItemData.Find(situation.seed_id))
            .FirstOrDefault(seed => seed is not null);
        page.ShowPlant(plant);
        page.harvestProgressLabel.Value = plant?.description ?? "";
        // Time, shortening and the harvest button are hidden, because here a click on the plot
        // itself starts the harvest.
        page.remainTimeRoot.Active = false;
        page.shortenButton.Object.Active = false;
        page.harvestButton.Object.Active = false;
        page.afterPlant.Active = plant is not null;
    }

    void OnClickFrameBar(GuildFarmFieldContentView.GridBar chosen)
    {
        // Checked before selectSituation changes, as a running task shares that value through
        // param.
        if (taskBlockGroup.isBlocking)
            return;
        param.selectSituation = chosen.data;
        if (param.selectSituationState == State.kHarvest)
            StartTask(HarvestTask);
    }

    IEnumerator HarvestTask()
    {
        var accepted = new List<HarvestInfo>();
        var dumped = new List<HarvestInfo>();
        var result = GAMEAPIRESULT_FAIL;
        // Kept in a local variable, so that all steps work on the same plot even if the selection
        // changes.
        var situation = param.selectSituation!;
        SoundManager.AddWorkSound(HarvestSound);
        yield return CommonUtilBase.WhileConnecting(Store(situation, accepted, dumped, answer => result = answer));
        if (accepted.Count > 0)
            yield return Tell(Lines(Taken, accepted));
        if (dumped.Count > 0)
            yield return Tell(Lines(GuildRoomUI226, dumped));
        // Store has removed stone and wood from this list, so whatever remains has to be placed by
        // the player. The last message is for the case that nothing was stored, thrown away or
        // left.
        if (situation.harvest_items.Count > 0)
            yield return ShowHarvest();
        else if (accepted.Count + dumped.Count == 0)
            yield return Tell(GetStringTable(GuildRoomUI227));
        // If storing has failed for any reason other than missing room, the harvest stays for the next member.
        if (result == GAMEAPIRESULT_OK)
            yield return DumpTask();
        yield return UpdateInfo();
    }

    IEnumerator Store(FrameSituation situation, List<HarvestInfo> accepted, List<HarvestInfo> dumped, Action<ServerApiResult> dest)
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return param.AcceptHarvestItems(answer => result = answer);
        var stock = Array.Empty<GuildRoomMaterialInfo>();
        var level = 0;
        yield return CommonApi.GuildRoomMaterialInfoGet(info => stock = info);
        yield return CommonApi.GuildRoomHouseLevelGet(reply => level = reply.level);
        var constants = GlobalResources.instance.constData;
        var room = GlobalResources.instance.guildRoomHouseLevelUpData.FindInLevel(level) ?? new();
        // Free room is the limit minus the stock: with a limit of 500 and 480 stored, 20 are free.
        // A failure overwrites result and a later success does not reset it, so one failed request
        // is enough to skip DumpTask.
        foreach (var (item, most) in ((int, int)[])[(constants.stoneItemId, room.stone_max), (constants.woodItemId, room.wood_max)])
            yield return AcceptGuildRoomMaterialTask(situation, item,
                most - stock.Where(material => material.item_id == item).Sum(material => material.item_count), accepted, dumped,
                failure => result = failure);
        dest(result);
    }

    /// <summary>Puts one material into the stock of the hall. The part that does not fit is thrown away.</summary>
    IEnumerator AcceptGuildRoomMaterialTask(
        FrameSituation situation, int item_no, int free,
        List<HarvestInfo> accepted, List<HarvestInfo> dumped, Action<ServerApiResult> fail)
    {
        // FindAll returns a new list, so the loop does not depend on changes to harvest_items
        // during the requests.
        foreach (var part in situation.harvest_items.FindAll(part => part.item_id == item_no))
        {
            // With 20 free, a part of 30 is split into 20 stored and 10 thrown away, and a
            // following part of 15 finds no room at all. A stock above the limit makes free
            // negative, which counts as 0.
            var count = Math.Clamp(free, 0, part.amount);
            if (count > 0)
            {
                var result = GAMEAPIRESULT_FAIL;
                yield return Gain(part, count, take: true, answer => result = answer);
                if (result != GAMEAPIRESULT_OK)
                {
                    // Nothing of this part is thrown away either, and free stays as it was for the
                    // next part.
                    fail(result);
                    continue;
                }
                free -= count;
                // The copy carries the stored count, while part keeps its full amount, which the
                // remainder below is worked out from.
                accepted.Add(part with { amount = count });
            }
            if (count == part.amount)
                continue;
            yield return Gain(part, part.amount - count, take: false, result =>
            {
                // A refused discard is merely missing from the report. It does not call fail, so
                // it does not count as a failure to store.
                if (result == GAMEAPIRESULT_OK)
                    dumped.Add(part with { amount = part.amount - count });
            });
        }
        // Drops the material from the local list whether or not its requests succeeded, so the
        // harvest window does not offer it for the bag.
        situation.harvest_items.RemoveAll(part => part.item_id == item_no);

        TaskHandle Gain(HarvestInfo part, int count, bool take, Action<ServerApiResult> dest) => CommonApi.GuildRoomFarmPlantHarvestGain(dest,
            GuildFarmFacilityData.facilityId, (int)param.farmKind, situation.id, part.harvest_index, take, is_bag: false, count);
    }
}

/// <summary>The window for the farm's trees, which give wood.</summary>
public sealed class GuildFarmFellingController : GuildFarmMiningController
{
    protected override TableData Title => GuildRoomUI215;
    protected override UiWindowNameEnum Help => UiWindowNameEnum.MiningWindow_Tree;
    protected override string HarvestSound => "Sound/306_AXE";
    protected override TableData PlotName => GuildRoomUI230;
    protected override TableData Taken => GuildRoomUI233;

    public static new GuildFarmFellingController Create(GuildFarmFacilityData param, FrameWindowNavigation? navigation) =>
        Create<GuildFarmFellingController>(param, navigation);
}
